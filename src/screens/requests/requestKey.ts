import type { RequestRecord } from '@/api/records';

/** What names a request; without its kind it is one of a shift. */
export interface RequestKey {
  __typename?: RequestRecord['__typename'];
  id?: string | null;
}

export const isFlexRequest = ({ __typename }: RequestKey) => __typename === 'FlexRequest';

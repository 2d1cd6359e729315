import { client } from '@/api/client';
import { CANCEL_FLEX_REQUEST, cancelRequestMutation } from '@/api/documents/request-review';
import { recordOf } from '@/api/errors';
import type { RequestRecord } from '@/api/records';
import { DAY_OFF, NORMAL_LEAVES, SICK_LEAVES, UNPAID_LEAVES } from '@/foundation/requests';

const leavesByDays = [NORMAL_LEAVES, SICK_LEAVES, UNPAID_LEAVES, DAY_OFF];

/** A leave of several days can be ended early: the user says from which day. */
export const needsEndDate = ({ requestType, time_from, time_to }: RequestRecord) =>
  leavesByDays.includes(requestType?.id ?? '') && time_from !== time_to;

/** What names a request; without its kind it is one of a shift. */
export interface RequestKey {
  __typename?: RequestRecord['__typename'];
  id?: string | null;
}

export const isFlexRequest = ({ __typename }: RequestKey) => __typename === 'FlexRequest';

/** Takes a request back, or only the days after the end date; throws the reason of a refusal. */
export async function cancelRequest(request: RequestKey, end_date?: string) {
  const { id } = request;
  if (isFlexRequest(request)) {
    const variables = { input: { id, end_date } };
    const { data } = await client.mutate({ mutation: CANCEL_FLEX_REQUEST, variables });
    return recordOf(data?.cancel_flex_request, 'FlexRequest', 'FlexEditAttendance');
  }
  const { data } = await client.mutate({ mutation: cancelRequestMutation, variables: { id, end_date } });
  return recordOf(data?.cancel, 'Request');
}

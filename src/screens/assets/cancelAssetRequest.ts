import { client } from '@/api/client';
import { cancelAssetsMutation, GET_MY_ASSETS } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { findInPages } from '@/api/findInPages';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import type { RequestedAsset } from './AssetRequestCard';

/** Of a request that the list no longer has. */
const GONE = 'gone';

async function statusNow(id: string | null) {
  const request = await findInPages(
    async (page) => (await askService(GET_MY_ASSETS, { page })).viewMyAssetRequests,
    (row) => row.id === id,
  );
  return request ? request.status : GONE;
}

/** Takes back a request as it was shown. Throws the reason of a refusal. */
export const cancelAssetRequest = ({ id, status }: RequestedAsset) =>
  sendChange(
    { shown: status },
    {
      lookUp: () => statusNow(id),
      isDone: (present) => present === GONE,
      async send() {
        const { data } = await client.mutate({ mutation: cancelAssetsMutation, variables: { id: id ?? '' } });
        return recordOf(data?.CancelAssetRequest, 'AssetRequest');
      },
    },
  );

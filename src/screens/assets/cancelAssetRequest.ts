import { client } from '@/api/client';
import { cancelAssetsMutation, GET_MY_ASSETS } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import type { RequestedAsset } from './AssetRequestCard';

const requestsOn = async (page: number) => (await askService(GET_MY_ASSETS, { page })).viewMyAssetRequests;

/** Takes back a request as it was shown. Throws the reason of a refusal. */
export const cancelAssetRequest = (shown: RequestedAsset) =>
  sendChange(
    { shown: shown.status },
    {
      of: ['asset request', shown.id],
      lookUp: () =>
        readFound(
          lookInLists([requestsOn], ({ id }) => id === shown.id, shownPageOf(shown)),
          ({ status }) => status,
        ),
      isDone: () => false,
      removes: true,
      async send() {
        const variables = { id: shown.id ?? '' };
        const { data } = await client.mutate({ mutation: cancelAssetsMutation, variables });
        return recordOf(data?.CancelAssetRequest);
      },
    },
  );

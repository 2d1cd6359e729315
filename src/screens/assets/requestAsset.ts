import { client } from '@/api/client';
import { GET_MY_ASSETS, requestAssets } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';

export interface AssetWish {
  asset_type_id: string;
  description: string;
}

/** Asks for an asset, once for each form that is opened. */
export const requestAsset = (attempts: Attempts, input: AssetWish) =>
  sendNew(attempts, {
    async send() {
      const { data } = await client.mutate({ mutation: requestAssets, variables: { input } });
      return recordOf(data?.storeAssetRequest, 'AssetRequest');
    },
    async list() {
      const { viewMyAssetRequests } = await askService(GET_MY_ASSETS, { page: 1 });
      return withoutGaps(viewMyAssetRequests?.data);
    },
    isSent: ({ assetType, description }) =>
      assetType?.id === input.asset_type_id && description === input.description,
  });

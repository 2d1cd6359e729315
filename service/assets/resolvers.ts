import type { Company } from '../company';
import { caller } from '../context';
import { nameIn, pageOf } from '../lists';
import { callerWith } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { type AssetRequest, assetsOf, cancelAssetRequest, requestAsset } from './assets';

const requestAnswer = (
  company: Company,
  { id, typeId, description, status }: AssetRequest,
): Answer<'AssetRequest'> & { __typename: 'AssetRequest' } => ({
  __typename: 'AssetRequest',
  id,
  assetType: nameIn(assetsOf(company).types, typeId),
  description,
  status,
});

interface PageAsked {
  first?: number | null;
  page?: number | null;
}

export const assetQueries: Queries = {
  viewMyAssignItems({ first, page }: PageAsked, context) {
    const person = caller(context);
    const { items, types } = assetsOf(context.company);
    const own = items.filter(({ personId }) => personId === person.id);
    const { data, paginatorInfo } = pageOf(own, first, page);
    return {
      paginatorInfo,
      data: data.map(({ id, serialNumber, note, asset }) => ({
        id,
        serial_number: serialNumber,
        note,
        asset: {
          name: asset.name,
          brand: asset.brand,
          model: asset.model,
          assetType: nameIn(types, asset.typeId),
        },
      })),
    };
  },

  viewMyAssetRequests({ first, page }: PageAsked, context) {
    const person = caller(context);
    const { company } = context;
    const own = assetsOf(company).requests.filter(({ personId }) => personId === person.id);
    const { data, paginatorInfo } = pageOf(own.toReversed(), first, page);
    return { paginatorInfo, data: data.map((request) => requestAnswer(company, request)) };
  },

  assetTypesMenu({ first, page }: PageAsked, context) {
    caller(context);
    return pageOf(assetsOf(context.company).types, first, page);
  },
};

export const assetMutations: Mutations = {
  storeAssetRequest({ input }: { input?: Input<'StoreAssetRequestInput'> | null }, context) {
    const person = callerWith(context, 'SUBMIT_ASSET_REQUEST', 'BUSINESS_PARTNER_PRIVILEGES');
    const wish = { typeId: input?.asset_type_id, description: input?.description };
    return requestAnswer(context.company, requestAsset(context.company, person, wish));
  },

  CancelAssetRequest: ({ asset_request_id: id }: { asset_request_id: string }, context) =>
    requestAnswer(context.company, cancelAssetRequest(context.company, caller(context), id)),
};

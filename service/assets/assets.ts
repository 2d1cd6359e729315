import { type Company, keptBy, type Named, type Person } from '../company';
import { exception, invalid } from '../errors';

/** A thing that is handed to employees. */
export interface Asset {
  name: string;
  brand: string;
  model: string;
  typeId: string;
}

interface AssignedItem {
  id: string;
  personId: string;
  asset: Asset;
  serialNumber: string;
  note?: string;
}

export interface AssetRequest {
  id: string;
  personId: string;
  typeId: string;
  description: string;
  status: 'pending' | 'accepted' | 'rejected';
}

interface Assets {
  types: Named[];
  items: AssignedItem[];
  requests: AssetRequest[];
}

export const assetsOf = keptBy(
  (): Assets => ({
    types: [
      { id: '1', name: 'Laptop' },
      { id: '2', name: 'Phone' },
      { id: '3', name: 'Car' },
      { id: '4', name: 'Uniform' },
    ],
    items: [],
    requests: [],
  }),
);

const longestDescription = 50;

interface Wish {
  typeId?: string | null;
  description?: string | null;
}

/** Asks for a thing; somebody in charge of them decides. */
export function requestAsset(company: Company, person: Person, { typeId, description }: Wish): AssetRequest {
  const { types, requests } = assetsOf(company);
  const type = types.find(({ id }) => id === typeId);
  const faults = {
    ...(!type && { 'input.asset_type_id': ['The selected asset type is invalid.'] }),
    ...(!description && { 'input.description': ['The description field is required.'] }),
    ...(description &&
      description.length > longestDescription && {
        'input.description': [`The description may not be longer than ${longestDescription} characters.`],
      }),
  };
  if (!type || !description || Object.keys(faults).length > 0) throw invalid(faults);
  const request: AssetRequest = {
    id: company.nextId(),
    personId: person.id,
    typeId: type.id,
    description,
    status: 'pending',
  };
  requests.push(request);
  return request;
}

/** Takes back a request on which nobody has decided yet. */
export function cancelAssetRequest(company: Company, person: Person, id: string) {
  const assets = assetsOf(company);
  const request = assets.requests.find((known) => known.id === id && known.personId === person.id);
  if (!request) throw exception('This request no longer exists');
  if (request.status !== 'pending') throw exception(`This request is already ${request.status}`);
  assets.requests = assets.requests.filter((known) => known !== request);
  return request;
}

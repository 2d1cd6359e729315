import type { Company } from '../company';
import { type Asset, assetsOf } from './assets';

const laptop: Asset = { name: 'Work laptop', brand: 'Norvik', model: 'N14', typeId: '1' };
const phone: Asset = { name: 'Company phone', brand: 'Selma', model: 'S2', typeId: '2' };

const mona = '1';

/** What Mona was given, and what she asks for. */
export function addSampleAssets(company: Company) {
  const { items, requests } = assetsOf(company);
  items.push(
    {
      id: '1',
      personId: mona,
      asset: laptop,
      serialNumber: 'NV-14-20871',
      note: 'With charger and bag. The left hinge is a little loose.',
    },
    { id: '2', personId: mona, asset: phone, serialNumber: 'SL-2-5530' },
  );
  requests.push(
    {
      id: '1',
      personId: mona,
      typeId: '4',
      description: 'Size M, for the harbour store',
      status: 'rejected',
    },
    { id: '2', personId: mona, typeId: '2', description: 'The old one was broken', status: 'accepted' },
    { id: '3', personId: mona, typeId: '3', description: 'Customer visits in Alexandria', status: 'pending' },
  );
}

import { expect, test } from 'vitest';
import { type OfferedPlace, placeIds, settlePlace } from './places';

const place = (id: string, ...locations: string[]): OfferedPlace => ({
  office: { id, name: `Office ${id}` },
  subLocations: locations.map((location) => ({ id: location, name: location })),
});

const none = placeIds(undefined);

test.each([
  { offer: undefined, withWorkplace: false, chosen: none },
  { offer: [], withWorkplace: false, chosen: none },
  { offer: [place('1')], withWorkplace: false, chosen: { officeId: '1', locationId: null } },
  { offer: [place('1', '11')], withWorkplace: false, chosen: { officeId: '1', locationId: '11' } },
  { offer: [place('1', '11', '12')], withWorkplace: true, chosen: none },
  { offer: [place('1', '11'), place('2')], withWorkplace: true, chosen: none },
])('settles $offer.length places: asks $withWorkplace', ({ offer, withWorkplace, chosen }) => {
  expect(settlePlace(offer)).toMatchObject({ withWorkplace, place: chosen });
});

import { expect, test } from 'vitest';
import type { OfferedPlace } from '../flows/places';
import { chooseOffice, firstChoice, missingPart } from './placeChoice';

const place = (id: string, ...locations: string[]): OfferedPlace => ({
  office: { id, name: id },
  subLocations: locations.map((location) => ({ id: location, name: location })),
});

const places = [place('none'), place('one', 'a'), place('three', 'b', 'c', 'd')];
const chosen = (officeId: string | null, locationId: string | null) => ({ officeId, locationId });

test.each([
  { from: chosen(null, null), office: 'one', next: chosen('one', 'a'), missing: undefined },
  { from: chosen('one', 'a'), office: 'none', next: chosen('none', null), missing: undefined },
  { from: chosen('one', 'a'), office: 'three', next: chosen('three', null), missing: 'location is required' },
  { from: chosen('three', 'c'), office: 'three', next: chosen('three', 'c'), missing: undefined },
  { from: chosen('three', 'c'), office: null, next: chosen(null, null), missing: 'worckplace is required' },
])('from $from.officeId to $office', ({ from, office, next, missing }) => {
  expect(chooseOffice(places, from, office)).toEqual(next);
  expect(missingPart(places, next)).toBe(missing);
});

test('a single office is chosen from the start', () => {
  expect(firstChoice([place('three', 'b', 'c')])).toEqual(chosen('three', null));
  expect(firstChoice(places)).toEqual(chosen(null, null));
});

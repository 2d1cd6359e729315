import { expect, test } from 'vitest';
import { mapAddress, toCoordinate } from './mapPage';

test.each([
  ['30.05', 30.05],
  [-31.2, -31.2],
  [0, undefined],
  ['', undefined],
  [null, undefined],
  ['somewhere', undefined],
])('the coordinate %j', (value, coordinate) => {
  expect(toCoordinate(value)).toBe(coordinate);
});

test('the web map shows the place in the shortest decimal form', () => {
  expect(mapAddress({ lat: Number('30.0500'), lng: 31.2 })).toMatch(
    /\/maps\/embed\/v1\/place\?key=.*&q=30\.05,31\.2$/,
  );
});

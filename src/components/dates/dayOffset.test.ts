import { expect, test } from 'vitest';
import { dayOffset } from './dayOffset';

test.each([
  ['from its start', '2024-06-15', false, 522],
  ['from its far end', '2024-03-01', true, 1288],
])('the strip is scrolled %s', (_, day, countsFromFarEnd, offset) => {
  expect(dayOffset(day, 400, countsFromFarEnd)).toBe(offset);
});

import { expect, test } from 'vitest';
import { dayOffset } from './dayOffset';

test.each([
  ['that begins on the left', '2024-06-15', false, 522],
  ['that begins on the right', '2024-03-01', true, 1288],
])('a strip %s is scrolled', (_, day, isRightToLeft, offset) => {
  expect(dayOffset(day, 400, isRightToLeft)).toBe(offset);
});

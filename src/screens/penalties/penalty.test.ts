import { expect, test } from 'vitest';
import { amountText } from './penalty';

test.each([
  [1, 'Days', '1 day'],
  [0.25, 'days', '0.25 days'],
  [1, 'hours', '1 hour'],
  [1, 'fixed_amount', '1 fixed amount'],
  [null, 'days', '-- days'],
])('a penalty of %s %s', (quantity, quantity_unit, text) => {
  expect(amountText({ quantity, quantity_unit }, String)).toBe(text);
});

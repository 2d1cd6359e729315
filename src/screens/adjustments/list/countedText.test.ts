/*
 * Checks the wording of days, hours and fixed amounts. String stands in for the translation and
 * returns each key unchanged.
 */
import { expect, test } from 'vitest';
import { countedText } from './countedText';

test.each([
  ['2', 1, '1 day'],
  ['2', 1.5, '1.50 days'],
  ['8', 1, '1 hour'],
  ['8', 6, '6 hours'],
  ['1', 1, '1.00 US Dollar'],
  ['2', null, '0.00 days'],
])('factor %s and value %s', (payment_factor_id, value, text) => {
  expect(countedText({ payment_factor_id, value }, 'US Dollar', String)).toBe(text);
});

import { expect, test } from 'vitest';
import { numberFault, numberIn, plainNumber } from './amounts';

test.each([
  ['1500', '1500'],
  ['1500.75', '1500.75'],
  ['9999999999999.99', '9999999999999.99'],
  ['12,50', '12.50'],
  ['12,5', '12.5'],
  ['١٢٫٥', '12.5'],
  ['१२.५०', '12.50'],
  [' 0 ', '0'],
  ['.5', '0.5'],
  [',25', '0.25'],
])('%o is the number %s', (typed, sent) => {
  expect(plainNumber(typed)).toBe(sent);
  expect(numberIn(typed)).toBe(Number(sent));
  expect(numberFault(typed)).toBeUndefined();
});

test.each([
  '1,500',
  '99999999999999999999',
  '1,500.75',
  '12 h',
  '.',
  ',',
  '1.2.3',
  '-5',
  '1e3',
  '0x10',
  '1 500',
  '12,',
  '٬',
])('%o is refused', (typed) => {
  expect(plainNumber(typed)).toBeUndefined();
  expect(numberFault(typed)).toBeDefined();
});

test('an empty field holds no number, and nothing wrong', () => {
  expect(numberIn('')).toBeUndefined();
  expect(numberFault(' ')).toBeUndefined();
});

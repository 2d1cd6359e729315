/*
 * Pins down which typed texts count as a number and how a written amount is laid out in either
 * writing direction. For an accepted text three functions must agree: the plain form, its numeric
 * value, and no fault; a refused one must have a fault to show.
 */
import { describe, expect, test, vi } from 'vitest';
import { setRightToLeft } from '@/platform/direction';
import { inOneAmount, moneyFault, numberFault, numberIn, plainNumber } from './amounts';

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

// '1,500' can be read as 1500 or as 1.5 and is refused, while '12,50' above passes with its comma
// as the decimal sign.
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

// Being above 0 isn't enough: 0.004 would round to 0.00 at two decimals, 0.005 is the smallest
// amount tried that passes.
test.each([
  ['0.004', 'Enter an amount above 0'],
  ['0', 'Enter an amount above 0'],
  ['12 h', 'Enter one number, such as 1500 or 12.50'],
  ['0.005', undefined],
  ['12,50', undefined],
])('%o typed as an amount of money: %s', (typed, fault) => {
  expect(moneyFault(typed)).toBe(fault);
});

describe('an amount keeps its minus before its number', () => {
  const amounts = ['12.50 $', '-12.50 $', '-12.50 ج.م', 'ج.م -12.50', '-- ج.م'];
  // Makes non-breaking spaces plain, so the expected texts stay readable; the invisible direction
  // marks are left in to be compared.
  const shown = (write: typeof inOneAmount) => amounts.map((text) => write(text).replaceAll('\u00a0', ' '));

  test('beside any symbol', () => {
    expect(shown(inOneAmount)).toEqual([
      '12.50 $',
      '\u200e-12.50 $',
      '\u200e-12.50 ج.م',
      'ج.م \u200e-12.50',
      '-- ج.م',
    ]);
  });

  test('on an Arabic screen', async () => {
    setRightToLeft(true);
    // Without the reset the import would hand back the module already loaded under the other
    // direction. The direction is put back before anything is expected, so a failure here can't
    // carry over into other tests.
    vi.resetModules();
    const restarted = await import('./amounts');
    setRightToLeft(false);
    expect(shown(restarted.inOneAmount)).toEqual([
      '\u200f\u206612.50 $\u2069',
      '\u200f\u2066-12.50 $\u2069',
      '\u200f\u2066-12.50\u2069 ج.م',
      '\u200fج.م \u2066-12.50\u2069',
      '\u200f-- ج.م',
    ]);
  });
});

test('an empty field holds no number, and nothing wrong', () => {
  expect(numberIn('')).toBeUndefined();
  expect(numberFault(' ')).toBeUndefined();
});

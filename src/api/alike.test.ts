/*
 * Pins down which values count as the same although the service writes them differently, and which
 * small differences still matter.
 */
import { expect, test } from 'vitest';
import { isAlike, saysWhatWasSent } from './alike';

// `5.00` loses its zeros and equals 5, but `100` has no point and keeps them. False becomes `0`,
// whereas null becomes nothing, so these two differ.
test.each([
  [null, undefined, true],
  ['', null, true],
  [[], null, true],
  [true, 1, true],
  ['1', true, true],
  [false, 0, true],
  [false, null, false],
  [5, '5.00', true],
  ['5.50', 5.5, true],
  ['100', 1, false],
  ['007', '7', false],
  ['2024-03-20 08:05:00', '2024-03-20 08:05', true],
  ['08:05:59', '08:05', true],
  ['2024-03-20 08:05', '2024-03-20 08:06', false],
  [{ updated_at: '2024-03-20 08:05:01' }, { updated_at: '2024-03-20 08:05:02' }, false],
  [{ a: 1, b: null }, { a: '1' }, true],
  [['b', 'a'], ['a', 'b'], true],
  [[{ id: 1 }, { id: 2 }], [{ id: '2' }, { id: '1' }], true],
  ['Lunch', 'lunch', false],
])('%j and %j say the same: %s', (one, other, isSame) => {
  expect(isAlike(one, other)).toBe(isSame);
});

test('a record says what was sent where it tells all of it', () => {
  const day = '2024-03-20';
  // Both pairs must agree: 70 fails against 100, and a missing day against the day sent.
  const says = (amount: unknown, told: string | null) => saysWhatWasSent([amount, 100], [told, day]);
  expect([says('100.00', day), says(70, day), says(100, null)]).toEqual([true, false, false]);
});

import { expect, test } from 'vitest';
import { lettersOf } from './initials';

test.each([
  ['Mona Adel Fahmy', 'MF'],
  ['Mona', 'M'],
  ['منى عادل', 'م'],
  ['😀 Mona', '😀M'],
  ['+', '+'],
  [undefined, '--'],
])('the avatar of %s shows %s', (name, letters) => {
  expect(lettersOf(name)).toBe(letters);
});

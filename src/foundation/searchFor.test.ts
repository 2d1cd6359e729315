import { expect, test } from 'vitest';
import { searchFor } from './searchFor';

test.each([
  ['احمد', 'أحمد إبراهيم', true],
  ['ابراهيم', 'أحمد إبراهيم', true],
  ['عبدالعزيز', 'عبد العزيز سالم', true],
  ['مني', 'منى عادل', true],
  ['فاطمه', 'فاطمة', true],
  ['کریم', 'كريم', true],
  ['jose', 'José Álvarez', true],
  ['mona a', 'Mona Adel', true],
  ['del ', 'Mona Adel', true],
  ['abdel rahman', 'Omar Abdelrahman', true],
  ['हिं', 'हिंदी', true],
  ['', 'Mona Adel', true],
  ['Ram', 'Sara Mounir', false],
  ['मर', 'मीरा', false],
  ['احمد', 'محمود', false],
])('"%s" finds %s: %s', (typed, name, isFound) => {
  expect(searchFor(typed)(name)).toBe(isFound);
});

import { expect, test } from 'vitest';
import { soughtText } from './soughtText';

test.each([
  ['احمد', 'أحمد إبراهيم'],
  ['ابراهيم', 'أحمد إبراهيم'],
  ['عبدالعزيز', 'عبد العزيز سالم'],
  ['مني', 'منى عادل'],
  ['فاطمه', 'فاطمة'],
  ['کریم', 'كريم'],
  ['jose', 'José Álvarez'],
  ['mona a', 'Mona Adel'],
  ['हिं', 'हिंदी'],
])('"%s" finds %s', (typed, name) => {
  expect(soughtText(name)).toContain(soughtText(typed));
});

test.each([
  ['मर', 'मीरा'],
  ['احمد', 'محمود'],
])('"%s" does not find %s', (typed, name) => {
  expect(soughtText(name)).not.toContain(soughtText(typed));
});

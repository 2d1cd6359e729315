import { expect, test } from 'vitest';
import { sameValues } from './general';

const filter = {};

test.each([
  ['the same record', [filter, 2], [filter, 2], true],
  ['no number twice', [Number.NaN], [Number.NaN], true],
  ['an equal record', [{}], [{}], false],
  ['a text in place of a number', [2], ['2'], false],
  ['one value more', [1], [1, undefined], false],
])('watched values: %s', (_, before, now, same) => {
  expect(sameValues(before, now)).toBe(same);
});

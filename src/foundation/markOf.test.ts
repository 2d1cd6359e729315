/*
 * Compares marks of entries with 700,000-letter files, of which only samples and the length count:
 * one letter more shows through the length.
 */
import { expect, test } from 'vitest';
import { markOfEntry } from './markOf';

const file = 'abcdefg'.repeat(100_000);

test.each([
  ['the same', ['Taxi', file], true],
  ['another word beside a file', ['Tax', file], false],
  ['another file of the same length', ['Taxi', 'tuvwxyz'.repeat(100_000)], false],
  ['a longer file', ['Taxi', `${file}a`], false],
])('%s', (_, entered, isSame) => {
  expect(markOfEntry(entered) === markOfEntry(['Taxi', file])).toBe(isSame);
});

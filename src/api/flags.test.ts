import { expect, test } from 'vitest';
import { typeFlags } from './flags';

test.each([
  ['1 and 0', { active: 1, on_break: 0 }, { active: true, on_break: false }],
  ['texts', { seen: '1', edited: '0', from_home: '0' }, { seen: true, edited: false, from_home: 0 }],
  ['what it is already', { active: true, on_break: null }, { active: true, on_break: null }],
  ['within lists', { data: [{ active: 0 }, null] }, { data: [{ active: false }, null] }],
  ['beside numbers', { all: 1, total: '0', from_home: 1 }, { all: 1, total: '0', from_home: 1 }],
])('reads flags told as %s', (_, answer, typed) => {
  typeFlags(answer);
  expect(answer).toEqual(typed);
});

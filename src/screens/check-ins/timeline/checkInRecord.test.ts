import { expect, test } from 'vitest';
import { clockTime, gapAfter, ordinal } from './checkInRecord';

test.each([
  [0, '1st'],
  [1, '2nd'],
  [2, '3rd'],
  [3, '4th'],
  [20, '21th'],
])('position %i is called %s', (position, name) => {
  expect(ordinal(position, (key) => key)).toBe(name);
});

const visit = (from: string, until?: string) => ({
  check_in_time: `2024-03-20 ${from}`,
  check_out_time: until && `2024-03-20 ${until}`,
});

test.each([
  ['the way to the next place', [visit('08:00:00', '08:30:00'), visit('09:35:00')], '01:05'],
  ['a way of seconds', [visit('08:00:00', '08:30:10'), visit('08:30:50')], undefined],
  ['after the last check-in', [visit('08:00:00', '08:30:00')], undefined],
  ['after one that is still open', [visit('08:00:00'), visit('09:00:00')], undefined],
])('the gap: %s', (_, data, gap) => {
  expect(gapAfter(data, 0)).toBe(gap);
});

test.each([
  ['2024-03-20 14:07:09', '02:07\u00a0PM'],
  [null, '_ _ : _ _'],
])('%s reads %s', (time, text) => {
  expect(clockTime(time)).toBe(text);
});

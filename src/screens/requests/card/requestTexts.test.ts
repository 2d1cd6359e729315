import { expect, test } from 'vitest';
import { durationText, leaveText } from './requestTexts';

const asWritten = (key: string) => key;

test.each([
  ['00:45:00', '( 45 minutes )'],
  ['02:00:00', '( 2 hours )'],
  ['01:05:00', '( 1 hours + 5 minutes )'],
  [null, ''],
])('a permission of %s takes %s', (interval, text) => {
  expect(durationText(interval, asWritten)).toBe(text);
});

test.each([
  ['2024-03-01', '2024-03-03', '01 Mar 2024 ~ 03 Mar 2024 ( 3 days )'],
  ['2024-03-01', '2024-03-01', '01 Mar 2024 ( 1 day )'],
  // Clocks go forward in between.
  ['2024-04-25', '2024-04-27', '25 Apr 2024 ~ 27 Apr 2024 ( 3 days )'],
])('a leave from %s to %s', (from, to, text) => {
  expect(leaveText(from, to, asWritten)).toBe(text);
});

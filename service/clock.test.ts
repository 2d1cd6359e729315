/*
 * Checks that minutesBetween and addMinutes undo each other, and that instantOf respects zones.
 */
import { expect, test } from 'vitest';
import { addMinutes, instantOf, minutesBetween } from './clock';

test.each([
  ['over a night', '2024-03-20 22:00:00', '2024-03-21 06:00:00', 480],
  ['of a part of one', '2024-03-20 08:00:00', '2024-03-20 08:00:07', 7 / 60],
  ['backwards', '2024-03-01 00:10:00', '2024-02-29 23:50:00', -20],
])('counts the minutes %s', (_, from, to, minutes) => {
  expect(minutesBetween(from, to)).toBe(minutes);
  expect(addMinutes(from, minutes)).toBe(to);
});

// Cairo is two hours ahead of UTC in March but three in July, so the same 01:30 gives 23:30 and
// 22:30.
test.each([
  ['Africa/Cairo', '2024-03-20 01:30:00', '2024-03-19T23:30:00.000Z'],
  ['Africa/Cairo', '2024-07-20 01:30:00', '2024-07-19T22:30:00.000Z'],
  ['America/New_York', '2024-03-20 20:30:00', '2024-03-21T00:30:00.000Z'],
])('in %s, %s is a moment', (zone, time, instant) => {
  expect(instantOf(time, zone).toISOString()).toBe(instant);
});

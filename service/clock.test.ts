import { expect, test } from 'vitest';
import { addMinutes, instantOf, minutesBetween } from './clock';

const zone = 'Africa/Cairo';
// Clocks went from midnight to one o'clock on April 26th, and from midnight back to eleven on October 31st.

test.each([
  ['over a plain night', '2024-03-20 22:00:00', '2024-03-21 06:00:00', 480],
  ['over the night that is shorter', '2024-04-25 22:00:00', '2024-04-26 06:00:00', 420],
  ['over the night that is longer', '2024-10-31 22:00:00', '2024-11-01 06:00:00', 540],
  ['into the hour that comes again', '2024-10-31 23:40:06', '2024-10-31 23:05:06', 25],
  ['until the day after', '2024-11-01 08:00:00', '2024-11-01 16:00:00', 480],
])('counts the minutes %s', (_, from, to, minutes) => {
  expect(minutesBetween(from, to, zone)).toBe(minutes);
  expect(addMinutes(from, minutes, zone)).toBe(to);
});

test.each([
  ['2024-10-31 22:30:00', '2024-10-31T19:30:00.000Z'],
  ['2024-10-31 23:30:00', '2024-10-31T20:30:00.000Z'],
  ['2024-11-01 00:30:00', '2024-10-31T22:30:00.000Z'],
  ['2024-04-26 00:30:00', '2024-04-25T22:30:00.000Z'],
])('%s is a moment, once or first', (time, instant) => {
  expect(instantOf(time, zone).toISOString()).toBe(instant);
});

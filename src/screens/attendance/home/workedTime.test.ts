import { expect, test } from 'vitest';
import { clockParts } from '@/foundation/time';
import { calculateElapsedSeconds, hoursRequired, percentWorked } from './workedTime';

const at = (day: number, hours: number, minutes = 0) => new Date(2024, 2, day, hours, minutes).getTime();

test.each([
  ['the same day', '2024-03-20 08:00:00', at(20, 13, 3), ['05', '03', '00']],
  ['across midnight', '2024-03-19 22:00:00', at(20, 1, 30), ['03', '30', '00']],
  ['a sign-out forgotten yesterday', '2024-03-19 08:00:00', at(20, 9), ['25', '00', '00']],
  ['a clock behind that of the service', '2024-03-20 08:00:00', at(20, 7, 59), ['00', '00', '00']],
])('the worked time: %s', (_, since, now, parts) => {
  expect(clockParts(calculateElapsedSeconds(since, now))).toEqual(parts);
});

test.each([
  [3.25, undefined, 40.625],
  [9, '09:45:00', 100],
  [4, '08:30:00', 50],
  [0, '00:30:00', 0],
  [0.01, '00:30:00', 100],
])('%d hours of the required %s fill %d percent of the bar', (hours, expected, percent) => {
  expect(percentWorked(hours * 3600, hoursRequired(expected))).toBe(percent);
});

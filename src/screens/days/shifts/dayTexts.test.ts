import { expect, test } from 'vitest';
import { dayParts, punchTime, workedHours } from './dayTexts';

test.each([
  ['05:00:00 PM', '05:00:00 PM'],
  ['12:04:09 am', '12:04:09 AM'],
  ['05:00 PM', '05:00:00 PM'],
  ['', '_ _ : _ _'],
  [null, '_ _ : _ _'],
  ['17:00:00', '_ _ : _ _'],
  ['13:00:00 PM', '_ _ : _ _'],
])('a punch at "%s" reads %s', (told, shown) => {
  expect(punchTime(told).replaceAll('\u00a0', ' ')).toBe(shown);
});

test.each([
  ['2024-03-05 17:00:00', '08:12:40', '08:12'],
  ['2024-03-05 17:00:00', '100:05:00', '100:05'],
  ['2024-03-05 17:00', '08:12', '08:12'],
  [null, '08:12:40', '_ _ : _ _'],
  ['2024-03-05 17:00:00', 'eight', '_ _ : _ _'],
])('signed out at %s after %s', (sign_out_time, work_day_hours, shown) => {
  expect(workedHours({ sign_out_time, work_day_hours })).toBe(shown);
});

test('a day is the one on the calendar, and a missing one is no other', () => {
  expect(dayParts('2024-03-05')).toEqual({ number: '5', month: 'March' });
  expect(dayParts(null)).toEqual({ number: '--', month: '' });
});

import { expect, test } from 'vitest';
import { buttonOf, isAtWork } from './workDayTemplates';

test.each([
  { day: 'clockIn', latest: undefined, button: 'clock in' },
  { day: 'clockIn', latest: 'clockIn', button: 'clock in' },
  { day: 'clockIn', latest: 'hide', button: 'clock in' },
  { day: 'clockIn', latest: 'Sign Out', button: 'clock out' },
  { day: 'hide', latest: 'Sign Out', button: 'clock out' },
  { day: 'hide', latest: 'clockIn', button: null },
  { day: 'hide', latest: undefined, button: null },
])('a day marked $day with the latest clock-in marked $latest offers: $button', ({ day, latest, button }) => {
  expect(buttonOf({ show_in_out: day }, latest ? { show_in_out: latest } : undefined)).toBe(button);
});

test.each([
  ['past midnight', '2024-03-20 23:50:00', 'Sign Out', true],
  ['after a long day', '2024-03-20 09:00:00', 'Sign Out', true],
  ['no longer', '2024-03-20 18:00:00', 'clockIn', false],
  ['no longer, but has forgotten to clock out', '2024-03-20 08:00:00', 'Sign Out', false],
])('at half past midnight somebody is at work %s', (_, clock_in_time, show_in_out, expected) => {
  expect(isAtWork({ clock_in_time, show_in_out }, new Date(2024, 2, 21, 0, 30).getTime())).toBe(expected);
});

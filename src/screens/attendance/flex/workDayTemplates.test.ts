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
  ['past midnight', '23:50:00', 'Sign Out', true],
  ['after a long evening', '13:00:00', 'Sign Out', true],
  ['no longer', '18:00:00', 'clockIn', false],
  ['no longer, but has forgotten to clock out', '12:00:00', 'Sign Out', false],
])('at half past midnight somebody is at work %s', (_, time, show_in_out, expected) => {
  const day = [{ clockIns: [{ clock_in_time: `2024-03-20 ${time}`, show_in_out }] }];
  expect(isAtWork(day, new Date(2024, 2, 21, 0, 30).getTime())).toBe(expected);
});

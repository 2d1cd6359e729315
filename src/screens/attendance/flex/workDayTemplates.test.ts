import { expect, test } from 'vitest';
import { buttonOf } from './workDayTemplates';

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

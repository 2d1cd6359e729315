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
  { day: 'clockIn', status: 'Day Off', latest: 'Sign Out', button: null },
])(
  'a day marked $day with the latest clock-in marked $latest offers: $button',
  ({ day, status, latest, button }) => {
    expect(buttonOf({ show_in_out: day, status }, latest ? { show_in_out: latest } : undefined)).toBe(button);
  },
);

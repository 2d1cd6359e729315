import { expect, test } from 'vitest';
import { buttonOf, newestOpen } from './workDayTemplates';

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

test('of the work without an end the newest counts, whichever frame it is in', () => {
  const [early, late, ended] = ['08:00', '13:00', '17:00'].map((time) => `2024-03-19 ${time}:00`);
  const closed = { clock_in_time: ended, clock_out_time: '2024-03-19 18:00:00' };
  const open = [
    { clockIns: [{ clock_in_time: late }, closed] },
    { clockIns: [null, { clock_in_time: early }] },
  ];
  expect(newestOpen(open)).toBe(late);
  expect(newestOpen([{ clockIns: [closed] }, {}])).toBeUndefined();
  expect(newestOpen()).toBeUndefined();
});

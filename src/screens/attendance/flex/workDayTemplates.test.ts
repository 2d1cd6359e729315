import dayjs from 'dayjs';
import { expect, test } from 'vitest';
import { buttonOf, isStillAtWork, newestOpen } from './workDayTemplates';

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

const YESTERDAY = '2024-03-19';

test.each<[who: string, now: string, isAtWork: boolean, ...work: string[][]]>([
  ['nobody who has clocked out', '08:30', false, ['08:00', '17:00']],
  ['nobody whom somebody else has clocked out', '08:30', false, ['08:00', '17:00'], ['20:30', '21:30']],
  ['nobody who forgot it after a day’s work', '00:30', false, ['08:00']],
  ['whoever works past midnight', '00:30', true, ['16:00']],
  ['whoever works past midnight after a day’s work', '00:30', true, ['08:00', '17:00'], ['20:30']],
  ['whoever took it up once more, until eight', '07:59', true, ['08:00', '17:00'], ['20:30']],
  ['nobody who took it up once more, from eight on', '08:00', false, ['08:00', '17:00'], ['20:30']],
  ['nor an hour later', '09:30', false, ['08:00', '17:00'], ['21:30']],
  ['whoever has the night shift', '05:59', true, ['22:00']],
  ['whoever stays longer', '08:30', true, ['22:00']],
  ['whoever had a break before midnight', '08:30', true, ['20:00', '23:00'], ['23:30']],
  ['nobody after thirteen hours', '09:00', false, ['20:00', '23:00'], ['23:30']],
  ['whoever began late, at noon too', '12:00', true, ['23:30']],
])('is still at work since yesterday: %s (%s)', (_, now, isAtWork, ...work) => {
  const clockIns = work.map(([from, to]) => ({
    clock_in_time: `${YESTERDAY} ${from}:00`,
    clock_out_time: to && `${YESTERDAY} ${to}:00`,
  }));
  expect(isStillAtWork([{ clockIns }], dayjs(`2024-03-20 ${now}`))).toBe(isAtWork);
});

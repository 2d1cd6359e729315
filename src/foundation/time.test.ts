import { expect, onTestFinished, test, vi } from 'vitest';
import { setRightToLeft } from '@/platform/direction';
import { getTotalTimeDifference, hoursToTime, minutesToTime } from './durations';
import { getTimeDifferent, isRecordedSince, monthBeside, timeText, timeToSeconds, untilNewDay } from './time';

test.each(['13:05:00', '13:05', '2024-03-20 13:05:00', '2024-03-20 13:05'])(
  'the time of day of %s stays on one line',
  (time) => {
    expect(timeText(time)).toBe('01:05\u00a0PM');
  },
);

test('a time keeps its order within a sentence that runs right to left', async () => {
  setRightToLeft(true);
  vi.resetModules();
  const restarted = await import('./time');
  setRightToLeft(false);
  expect(restarted.timeText('13:05:00')).toBe('\u200f\u206801:05\u00a0PM\u2069');
});

test.each([
  ['2025-03-02 09:05:00', '2025-03-02 08:00:00', '01:05'],
  ['2025-03-03 10:00:00', '2025-03-02 08:00:00', '26:00'],
  ['2025-03-02 08:00:59', '2025-03-02 08:00:00', '00:00'],
  ['2025-03-02 08:00:00', '2025-03-02 09:00:00', '--:--'],
  [null, '2025-03-02 08:00:00', '--:--'],
  ['2025-03-02 08:00:00', '', '--:--'],
])('from the later %o back to %o it is %o', (later, earlier, expected) => {
  expect(getTimeDifferent(later, earlier)).toBe(expected);
});

test.each([
  ['2025-03-02 09:05:00', true],
  ['2025-03-02 08:55', true],
  ['2025-03-02 08:40:00', false],
  ['2025-03-01 23:00:00', false],
  [null, false],
])('whether %s was recorded since nine, by clocks that may differ', (time, isSince) => {
  expect(isRecordedSince(time, new Date(2025, 2, 2, 9).getTime())).toBe(isSince);
});

test.each([
  ['in the evening', '2024-03-20T23:30+02:00', 30],
  ['before the day has begun everywhere', '2024-03-21T00:04+02:00', 6],
  ['after that', '2024-03-21T00:10+02:00', 23 * 60 + 50],
  ['in the hour before midnight that comes twice', '2024-10-31T23:30+03:00', 90],
  ['as it comes again', '2024-10-31T23:30+02:00', 30],
  ['before a day that begins at one', '2024-04-25T23:30+02:00', 30],
])('in Cairo, %s, the day changes in so many minutes', (_, now, minutes) => {
  vi.stubEnv('TZ', 'Africa/Cairo');
  vi.useFakeTimers({ now: new Date(now) });
  onTestFinished(() => {
    vi.useRealTimers();
    vi.unstubAllEnvs();
  });
  expect(untilNewDay()).toBe(minutes * 60_000);
});

test.each([
  ['a month', '2027-01-01', '2027-01-31', ['2026-12-01', '2026-12-31'], ['2027-02-01', '2027-02-28']],
  ['some days', '2024-02-10', '2024-03-20', ['2024-02-01', '2024-02-29'], ['2024-03-01', '2024-03-31']],
  ['an open beginning', null, '2024-03-31', [null, '2024-03-31'], ['2024-04-01', '2024-04-30']],
])('the months beside %s', (_, from, to, before, after) => {
  expect(Object.values(monthBeside({ from, to }, -1))).toEqual(before);
  expect(Object.values(monthBeside({ from, to }, 1))).toEqual(after);
});

const taken = (from: string | null, to: string | null) => ({ break_in_time: from, break_out_time: to });
const halfHour = taken('2025-03-02 12:00:00', '2025-03-02 12:30:05');
const wholeDay = taken('2025-03-02 12:00:00', '2025-03-03 12:00:00');
const open = taken('2025-03-02 15:00:00', null);

test.each([
  ['no break', [], '00:00:00'],
  ['two finished ones', [halfHour, halfHour], '01:00:10'],
  ['a finished and an open one', [halfHour, open], '00:30:05'],
  ['an open one alone', [open], '0:0:0'],
  ['more than a day', [wholeDay, halfHour], '00:30:05'],
  ['one while the clocks went back', [taken('2024-10-31 23:40:06', '2024-10-31 23:05:00')], '00:24:54'],
])('breaks of a day: %s', (_case, breaks, expected) => {
  expect(getTotalTimeDifference(breaks)).toBe(expected);
});

test.each([
  [hoursToTime, 1.5, '01:30:00', '01:30'],
  [hoursToTime, '26.25', '26:15:00', '26:15'],
  [hoursToTime, 1.1, '01:06:00', '01:06'],
  [hoursToTime, 1.0001, '01:00:01', '01:00'],
  [hoursToTime, 0, '00:00:00', '00:00:00'],
  [hoursToTime, null, '00:00:00', '00:00:00'],
  [minutesToTime, 90, '01:30:00', '01:30'],
  [minutesToTime, 1.5, '00:01:30', '00:01'],
  [minutesToTime, 1.15, '00:01:09', '00:01'],
  [minutesToTime, '', '00:00:00', '00:00:00'],
])('%o of %o is %o, without seconds %o', (toTime, amount, full, short) => {
  expect(toTime(amount)).toBe(full);
  expect(toTime(amount, false)).toBe(short);
});

test.each([
  ['01:02:03', 3723],
  ['1:2', 3720],
  ['1', Number.NaN],
  ['', undefined],
])('%o has %o seconds', (text, seconds) => {
  expect(timeToSeconds(text)).toBe(seconds);
});

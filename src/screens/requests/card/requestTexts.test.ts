/*
 * Pins down the wording of days, hours and durations on request cards. Each table feeds dates or a
 * partial request to one function of requestTexts and compares the whole text, so spacing and
 * brackets count as well. The cases gather around the edges: midnight, clock changes, missing ends
 * and the line between hours and days.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { DAY_OFF, PERMISSIONS, SICK_LEAVES } from '@/foundation/requests';
import { daysText, durationText, leaveText, takenText } from './requestTexts';

/**
 * Stands in for the translator by returning the key, so the expected texts consist of untranslated
 * keys.
 */
const asWritten = (key: string) => key;

test.each([
  ['00:45:00', '( 45 minutes )'],
  ['02:00:00', '( 2 hours )'],
  ['01:05:00', '( 1 hour + 5 minutes )'],
  [null, ''],
])('a permission of %s takes %s', (interval, text) => {
  expect(durationText(interval, asWritten)).toBe(text);
});

test.each([
  ['2024-03-01', '2024-03-03', '01 Mar 2024 ~ 03 Mar 2024 ( 3 days )'],
  ['2024-03-01', '2024-03-01', '01 Mar 2024 ( 1 day )'],
  // Clocks go forward in between.
  ['2024-04-25', '2024-04-27', '25 Apr 2024 ~ 27 Apr 2024 ( 3 days )'],
])('a leave from %s to %s', (from, to, text) => {
  expect(leaveText(from, to, asWritten)).toBe(text);
});

test('days count by the calendar, also where the clocks go forward on the first of them', () => {
  // The zone is set before any date is read and restored when the test ends, also if it fails.
  vi.stubEnv('TZ', 'Africa/Cairo');
  onTestFinished(() => void vi.unstubAllEnvs());
  // The day begins an hour late there, so midnight to midnight is 47 hours: dividing by 24 and
  // rounding down would lose a day.
  expect(leaveText('2027-04-30', '2027-05-02', asWritten)).toBe('30 Apr 2027 ~ 02 May 2027 ( 3 days )');
  expect(leaveText('2026-10-29', '2026-10-31', asWritten)).toBe('29 Oct 2026 ~ 31 Oct 2026 ( 3 days )');
});

// Both ends count: 3 days of April, 31 of May, 30 of June and 26 of July make 90. A single day
// carries no count here, unlike in leaveText.
test.each([
  ['a maternity leave', '2025-04-28', '2025-07-26', '28 Apr 2025 ~ 26 Jul 2025 ( 90 days )'],
  [
    'days as date-times',
    '2025-04-28 00:00:00',
    '2025-04-29 00:00:00',
    '28 Apr 2025 ~ 29 Apr 2025 ( 2 days )',
  ],
  ['one day', '2025-04-28', '2025-04-28', '28 Apr 2025'],
  ['hours over midnight', '2025-04-28 22:00:00', '2025-04-29 02:00:00', '28 Apr 2025'],
  ['no end', '2025-04-28', null, '28 Apr 2025'],
])('the days of a request: %s', (_, time_from, time_to, text) => {
  expect(daysText({ req_day: '2025-04-28', time_from, time_to }, asWritten)).toBe(text);
});

// The day comes from time_from where that holds one; a bare "04:00:00" falls back to req_day.
test.each([
  ['after midnight', '2025-04-29 04:00:00', '29 Apr 2025'],
  ['before it', '2025-04-28 23:00:00', '28 Apr 2025'],
  ['told without a day', '04:00:00', '28 Apr 2025'],
])('the hours of a permission in the night of 28 April: %s', (_, time_from, text) => {
  const permission = { requestType: { id: PERMISSIONS, name: '' }, req_day: '2025-04-28', time_from };
  expect(daysText({ ...permission, time_to: '2025-04-29 06:00:00' }, asWritten)).toBe(text);
});

const day = '2025-04-28';
/**
 * A sick leave of three and a half hours within one day; each row below overrides just the field
 * it is about.
 */
const sickHours = {
  __typename: 'FlexRequest' as const,
  requestType: { id: SICK_LEAVES, name: '' },
  time_from: day,
  time_to: day,
  interval_in_time: '03:30:00',
};

// Hours replace the day count only for a flexible sick leave within one day. Zero or missing hours
// leave the bare date, while a second day, a day off or a request in shifts goes back to counting
// days.
test.each([
  ['some hours', {}, '28 Apr 2025 ( 3 hours + 30 minutes )'],
  ['hours that are missing', { interval_in_time: null }, '28 Apr 2025'],
  ['no hours, as for a whole day', { interval_in_time: '00:00:00' }, '28 Apr 2025'],
  ['several days', { time_to: '2025-04-29' }, '28 Apr 2025 ~ 29 Apr 2025 ( 2 days )'],
  ['a day off', { requestType: { id: DAY_OFF, name: '' } }, '28 Apr 2025 ( 1 day )'],
  ['a day in shifts', { __typename: 'Request' as const }, '28 Apr 2025 ( 1 day )'],
])('a leave on flexible hours: %s', (_, details, text) => {
  expect(takenText({ ...sickHours, ...details }, asWritten)).toBe(text);
});

import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import type { ScheduleRow } from './shiftCards';
import { isNamedByStatus, placeName, remoteWork, situationOf } from './shiftSituation';

const shift = { actual_work_timing_id: '1' };
const record = { sign_in_id: '5', ...shift };
const begun = { ...record, sign_in_time: '2024-03-20 08:00:00' };
const done = { ...begun, sign_out_time: '2024-03-20 16:00:00' };
const nothing = { line: null, hasClock: false, isFinished: false, button: null };

test.each<[string, ScheduleRow, Partial<ReturnType<typeof situationOf>>]>([
  ['a shift to begin', { show_in_out: 'sign_in' }, { line: 'window', button: 'sign in' }],
  ['a weekend', { show_in_out: 'HIDE', sign_in_out_status: 'Weekend' }, { line: 'status' }],
  ['a leave of any name', { show_in_out: 'hide', sign_in_out_status: 'Moving house' }, { line: 'status' }],
  ['a coming shift', { show_in_out: 'hide', date: '9999-01-01', ...shift }, { line: 'window' }],
  [
    'a coming holiday',
    { show_in_out: 'hide', date: '9999-01-01', sign_in_out_status: 'Holiday' },
    { line: 'status' },
  ],
  ['a record without times', { show_in_out: 'hide', ...record }, { line: 'status' }],
  [
    'work under way',
    { show_in_out: 'sign_out', ...begun },
    { line: 'sign-in', hasClock: true, button: 'sign out' },
  ],
  ['work that is ended elsewhere', { show_in_out: 'hide', ...begun }, { line: 'sign-in' }],
  ['work done', { show_in_out: 'hide', ...done }, { isFinished: true }],
])('the card of %s', (_, row, shown) => {
  expect(situationOf(row)).toEqual({ ...nothing, ...shown });
});

describe('at half past one in the night', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: new Date('2024-03-20T01:30:00') });
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  test.each<[date: string, from: string, until: string | null, isMissed: boolean]>([
    ['2024-03-20', '08:00:00', '10:00:00', false],
    ['2024-03-19', '08:00:00', '10:00:00', true],
    ['2024-03-19', '22:00:00', '02:00:00', false],
    ['2024-03-19', '22:00:00', '01:00:00', true],
    ['2024-03-19', '2024-03-19 22:00:00', '01:00:00', true],
    ['2024-03-19', '2024-03-19 22:00:00', '2024-03-20 02:00:00', false],
    ['2024-03-19', '2024-03-19 22:00:00', '2024-03-20 01:00:00', true],
    ['2024-03-20', '00:00:00', null, false],
    ['2024-03-19', '08:00:00', null, true],
  ])('the shift of %s, to begin from %s to %s, was missed: %s', (date, from, until, isMissed) => {
    const window = { date, sign_in_start_time: from, sign_in_end_time: until };
    const row = { show_in_out: 'hide', sign_in_out_status: 'Absent', ...shift, ...window };
    expect(situationOf(row)).toEqual({ ...nothing, line: 'window' });
    expect(isNamedByStatus(row)).toBe(isMissed);
    expect(isNamedByStatus({ ...row, ...done })).toBe(false);
  });
});

test.each<[ScheduleRow, string | null]>([
  [{ from_home: 0, from_field: 1 }, null],
  [{ from_home: 1, from_field: 0 }, 'home'],
  [{ from_home: 1, from_field: 1 }, 'field'],
  [{}, null],
])('%o is worked remotely: %s', (row, place) => {
  expect(remoteWork(row)).toBe(place);
});

test.each([
  ['Lobby', 'Head Office', 'Lobby'],
  [null, 'Head Office', 'Head Office'],
  ['', '3', ''],
  [null, null, null],
])('work at the part %o of the workplace %o began at %o', (part, workplace, shown) => {
  expect(placeName(part, workplace)).toBe(shown);
});

import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DayRecord } from '../entry';
import { canSignIn, canSignOut, getCurrentSignIn, replacedShifts, ringOf } from './recordRules';

const planned: DayRecord = {
  sign_in_time: null,
  sign_out_time: null,
  sign_in_location_name: null,
  sign_out_location_name: null,
  status: null,
  from_home: 0,
  from_field: 0,
  work_timing_name: 'Day shift',
  sign_in_id: null,
  work_timing_id: '1',
  exception_id: null,
  sign_in_req: true,
  request_status_name: null,
  applicable_type_configuration: null,
  applicable_type_config_id: null,
  sign_in_start_datetime: null,
  sign_in_end_datetime: null,
  sign_in_lat: null,
  sign_in_lng: null,
  sign_out_lat: null,
  sign_out_lng: null,
  sign_in_face_path: null,
  sign_out_face_path: null,
};
const atWork = { ...planned, sign_in_id: '7', status: 'Ontime', sign_in_time: '2024-03-20 08:00:00' };

const noon = '12:00:00';
const untilHalfPast = { sign_in_end_datetime: '2024-03-20 00:30:00' };

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test.each([
  ['today', '2024-03-20', noon, {}, true],
  ['tomorrow', '2024-03-21', noon, {}, true],
  ['yesterday', '2024-03-19', noon, {}, false],
  ['the day after tomorrow', '2024-03-22', noon, {}, false],
  ['today shortly before midnight', '2024-03-20', '23:59:59', {}, true],
  ['yesterday, at midnight', '2024-03-19', '00:00:00', {}, false],
  ['a night shift of yesterday', '2024-03-19', '00:10:00', untilHalfPast, true],
  ['a night shift of yesterday that is over', '2024-03-19', '00:31:00', untilHalfPast, false],
  ['tomorrow, at midnight', '2024-03-21', '00:00:00', {}, true],
  ['already signed in', '2024-03-20', noon, { sign_in_id: '7' }, false],
  ['absent', '2024-03-20', noon, { status: 'Absent' }, false],
  ['no sign-in needed', '2024-03-20', noon, { sign_in_req: false }, false],
  ['on an accepted leave', '2024-03-20', noon, { request_status_name: 'Accepted' }, false],
  ['a leave not decided', '2024-03-20', noon, { request_status_name: 'Pending' }, true],
])('signs in on behalf: %s', (_, day, now, changes, expected) => {
  vi.setSystemTime(`2024-03-20T${now}`);
  expect(canSignIn({ ...planned, ...changes }, day)).toBe(expected);
});

test.each([
  ['today', '2024-03-20', noon, {}, true],
  ['weeks ago', '2024-03-01', noon, {}, true],
  ['tomorrow', '2024-03-21', noon, {}, true],
  ['tomorrow, at midnight', '2024-03-21', '00:00:00', {}, true],
  ['later', '2024-03-22', '23:59:59', {}, false],
  ['signed out', '2024-03-20', noon, { sign_out_time: '2024-03-20 16:00:00' }, false],
  ['never signed in', '2024-03-20', noon, { sign_in_time: null }, false],
])('signs out on behalf: %s', (_, day, now, changes, expected) => {
  vi.setSystemTime(`2024-03-20T${now}`);
  expect(canSignOut({ ...atWork, ...changes }, day)).toBe(expected);
});

test('the record with a status tells where somebody is, else the first', () => {
  expect(getCurrentSignIn([planned, atWork])).toBe(atWork);
  expect(getCurrentSignIn([planned])).toBe(planned);
  expect(getCurrentSignIn([])).toBeUndefined();
});

test('a change of shift takes the place of all usual ones that nobody has begun, also of another than was meant', () => {
  const late = { ...planned, work_timing_name: 'Late shift' };
  const added = { ...planned, work_timing_name: 'Extra', applicable_type_configuration: 'exception' };
  expect(replacedShifts([planned, late])).toEqual(['Day shift', 'Late shift']);
  expect(replacedShifts([atWork, late])).toEqual(['Late shift']);
  expect(replacedShifts([planned, added])).toEqual(['Day shift']);
  expect(replacedShifts([planned])).toEqual([]);
});

test.each([
  ['Major Tardiness7', '#f2c87e'],
  ['Major Tardiness11', '#fff'],
  ['Late', '#fff'],
  ['Ontime', '#49D92D'],
  [undefined, '#fff'],
])('%s has the ring %s', (status, ring) => {
  expect(ringOf(status)).toBe(ring);
});

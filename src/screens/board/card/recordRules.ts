import dayjs from 'dayjs';
import { dayText } from '../../../foundation/time';
import type { DayRecord } from '../entry';

const isTooEarly = (day: string, now: number) => day > dayText(dayjs(now).add(1, 'day'));

/** After midnight a night shift may still be open. */
const isOver = (record: DayRecord, day: string, now: number) =>
  day < dayText(now) && (record.sign_in_end_datetime ?? '') < dayjs(now).format('YYYY-MM-DD HH:mm:ss');

/** Signing in for somebody is possible today and tomorrow. */
export function canSignIn(record: DayRecord, day: string, now = Date.now()) {
  const isNear = !isTooEarly(day, now) && !isOver(record, day, now);
  const isOpen = !record.sign_in_id && !record.status;
  return isNear && isOpen && Boolean(record.sign_in_req) && record.request_status_name !== 'Accepted';
}

/** Whoever forgot to sign out is signed out on any later day. */
export function canSignOut(record: DayRecord, day: string, now = Date.now()) {
  const isAtWork = Boolean(record.status && record.sign_in_time) && !record.sign_out_time;
  return isAtWork && !isTooEarly(day, now);
}

export const hasBegun = (day: string) => !dayjs(day).isAfter(dayjs());

/** The record that tells where the employee is. */
export const getCurrentSignIn = (records: readonly DayRecord[]): DayRecord | undefined =>
  records.find(({ status }) => status) ?? records[0];

const rings: Partial<Record<string, string>> = {
  Ontime: '#49D92D',
  Absent: '#DE4243',
  commission: '#009EFB',
};

export function ringOf(status: string | null | undefined) {
  if (/^(Minor Tardiness|Major Tardiness([1-9]|10)?)$/.test(status ?? '')) return '#f2c87e';
  return rings[status ?? ''] ?? '#fff';
}

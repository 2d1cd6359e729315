import dayjs from 'dayjs';
import { dayText, today } from '@/foundation/time';
import type { DayRecord } from '../entry';

const tomorrow = () => dayText(dayjs().add(1, 'day'));

/** Signing in for somebody is possible today and tomorrow. */
export function canSignIn(record: DayRecord, day: string) {
  const isNear = [today(), tomorrow()].includes(day);
  const isOpen = !record.sign_in_id && !record.status;
  return isNear && isOpen && Boolean(record.sign_in_req) && record.request_status_name !== 'Accepted';
}

/** Whoever forgot to sign out is signed out on any later day. */
export function canSignOut(record: DayRecord, day: string) {
  const isAtWork = Boolean(record.status && record.sign_in_time) && !record.sign_out_time;
  return isAtWork && day <= tomorrow();
}

export const hasBegun = (day: string) => day <= today();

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

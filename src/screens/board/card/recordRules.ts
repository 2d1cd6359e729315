import dayjs from 'dayjs';
import { PRIVILEGES, type PrivilegeGate, passesGate } from '@/foundation/privileges';
import type { SessionProfile } from '@/foundation/session';
import { dayText, today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { DayRecord } from '../entry';

const tomorrow = () => dayText(dayjs().add(1, 'day'));

/** Signing in for somebody is possible today and tomorrow, and after midnight while a shift of yesterday still takes sign-ins. */
export function canSignIn(record: DayRecord, day: string) {
  const { sign_in_end_datetime: end } = record;
  const isNear = [today(), tomorrow()].includes(day) || (hasBegun(day) && dayjs(end ?? '').isAfter(dayjs()));
  const isOpen = !record.sign_in_id && !record.status;
  return isNear && isOpen && Boolean(record.sign_in_req) && record.request_status_name !== 'Accepted';
}

/** Whoever forgot to sign out is signed out on any later day. */
export function canSignOut(record: DayRecord, day: string) {
  const isAtWork = Boolean(record.status && record.sign_in_time) && !record.sign_out_time;
  return isAtWork && day <= tomorrow();
}

const hasBegun = (day: string) => day <= today();

export type RecordAction = 'add' | 'change' | 'record' | 'edit' | 'ask';

const toPlan: PrivilegeGate = { reqireMain: [PRIVILEGES.CHANGE_SHIFT], allowBP: true };

const gates: Record<RecordAction, PrivilegeGate> = {
  add: toPlan,
  change: toPlan,
  record: { reqireMain: [PRIVILEGES.SIGN_IN_OUT_ON_BEHALF_OF_EMPLOYEES], allowBP: true },
  edit: {
    reqireMain: [PRIVILEGES.EDIT_EMPLOYEE_ATTENDANCE, PRIVILEGES.MANAGE_EMPLOYEE_ATTENDANCE],
    allowBP: true,
  },
  ask: { reqireMain: [PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF] },
};

const isAdded = ({ applicable_type_configuration }: Pick<DayRecord, 'applicable_type_configuration'>) =>
  applicable_type_configuration === 'exception';

interface Slot extends Pick<DayRecord, 'sign_in_id' | 'applicable_type_configuration'> {
  /** YYYY-MM-DD */
  date: string;
  isFlex: boolean;
  /** What a change of shift would take the place of, by name. */
  replaced: readonly string[];
}

/** What else the viewer may do about a shift: plan others, write down a sign-in, correct it or ask for that. */
export function actionsOn(viewer: SessionProfile, slot: Slot): RecordAction[] {
  const { sign_in_id, date, isFlex, replaced } = slot;
  const may = (action: RecordAction) => passesGate(viewer, gates[action]);
  const open: RecordAction[] = ['add'];
  // It would leave an added shift as it is, and take the place of the others.
  if (!isAdded(slot) || replaced.length === 0) open.push('change');
  if (hasBegun(date) && !isFlex) open.push('record');
  if (sign_in_id) open.push(may('edit') ? 'edit' : 'ask');
  return open.filter(may);
}

/** The record that tells where the employee is. */
export const getCurrentSignIn = (records: readonly DayRecord[]): DayRecord | undefined =>
  records.find(({ status }) => status) ?? records[0];

/**
 * Names what a change of shift takes the place of where a day has several: all but the added ones and those that were signed
 * in to, whichever was meant.
 */
export function replacedShifts(records: readonly DayRecord[]) {
  if (records.length < 2) return [];
  const usual = records.filter((record) => !isAdded(record) && !record.sign_in_time);
  return [...new Set(withoutGaps(usual.map(({ work_timing_name }) => work_timing_name)))];
}

const rings: Partial<Record<string, string>> = {
  Ontime: '#49D92D',
  Absent: '#DE4243',
  commission: '#009EFB',
};

export function ringOf(status: string | null | undefined) {
  if (/^(Minor Tardiness|Major Tardiness([1-9]|10)?)$/.test(status ?? '')) return '#f2c87e';
  return rings[status ?? ''] ?? '#fff';
}

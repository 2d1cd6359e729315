import { giveShift } from '../assignments/assignments';
import { hasWorkedWithin, recordsOf } from '../attendance/day';
import { correctRecord, historyOf, tieToShift } from '../attendance/history';
import type { Attendance, Company, Person } from '../company';
import { exception, invalid } from '../errors';
import { settle } from './balance';

/** What a manager writes down about somebody's day, without a request. */
export interface DayEntry {
  /** "attended", or what the day is called without work. */
  status: string;
  half?: Attendance['half'];
  leaveTypeId?: string;
  isPaidLeave?: boolean;
  timingId?: string;
  start?: string;
  end?: string;
  isRemote?: boolean;
  costCenterId?: string;
}

/** A new day can also tell of work beside what was to be done. */
interface NewDay extends DayEntry {
  /** The usual shifts stay: by another timing than theirs it is one more. */
  isAdditional?: boolean;
  /** It is one more by any timing. */
  isExceptional?: boolean;
}

function check(company: Company, { status, leaveTypeId, half, start, end }: DayEntry) {
  if (status === 'attended' && !start)
    throw invalid({ 'input.sign_in_time': ['The sign-in time is missing'] });
  for (const [field, time] of Object.entries({ sign_in_time: start, sign_out_time: end })) {
    if (time && time > company.now()) throw invalid({ [`input.${field}`]: ['This time lies in the future'] });
  }
  if (start && end && end <= start) {
    throw invalid({ 'input.sign_out_time': ['The sign-out lies before the sign-in'] });
  }
  if (status === 'Leave' && !leaveTypeId)
    throw invalid({ 'input.day_sub_type': ['The kind of leave is missing'] });
  if (half && !leaveTypeId)
    throw invalid({ 'input.day_sub_type': ['The other half is a leave of some kind'] });
}

/** Puts an entry in the place of what a record said, and of what had been granted for the day. */
export function rewriteDay(company: Company, record: Attendance, entry: DayEntry) {
  check(company, entry);
  const person = company.person(record.personId);
  if (person && entry.start && hasWorkedWithin(company, person, { ...entry, start: entry.start }, record)) {
    throw invalid({ 'input.sign_in_time': ['The employee has worked at that time already'] });
  }
  if (person) settle(company, person, () => rewrite(company, record, entry));
}

function rewrite(company: Company, record: Attendance, entry: DayEntry) {
  const { status, start, end, timingId = record.timingId, isRemote, ...rest } = entry;
  const told = { ...rest, timingId, isWrittenDown: true };
  if (status === 'attended' && start) {
    if (!end) record.out = undefined;
    correctRecord(company, record, { ...told, in: start, out: end, isRemote });
    return;
  }
  Object.assign(record, told, { status: '' });
  tieToShift(company, record);
  Object.assign(record, { status, in: undefined, out: undefined, isRemote: false, isInField: false });
}

/** Whether work was done beside the shifts of a day, and not in one of them. */
function isBesideShifts(person: Person, day: string, { start, timingId, ...entry }: NewDay) {
  if (!start || person.isFlexible) return false;
  const ofDay = person.shifts.filter((shift) => shift.day === day);
  const usual = ofDay.some((shift) => shift.isInstead) ? [] : person.shifts.filter((shift) => !shift.day);
  const timings = [...ofDay, ...usual].flatMap(({ timingIds }) => timingIds);
  const isOther = timingId !== undefined && !timings.includes(timingId);
  return entry.isExceptional || (entry.isAdditional && isOther);
}

/** Writes down a day of the past: in the empty row of that day, as a further stretch of work, or as a shift that was added. */
export function writeDay(company: Company, person: Person, day: string, entry: NewDay) {
  const { isAdditional, isExceptional, ...told } = entry;
  check(company, told);
  historyOf(company, person, { from: day, to: day });
  if (told.start && hasWorkedWithin(company, person, { ...told, start: told.start })) {
    throw exception('The employee has worked at that time already');
  }
  const { timingId = '' } = told;
  const isBeside = isBesideShifts(person, day, entry);
  const added = { configuration: 'exception', timingIds: timingId ? [timingId] : [], workplaceIds: [] };
  const shiftId = isBeside ? giveShift(company, person, day, added) : '';
  const empty = isBeside ? undefined : recordsOf(company, person, day).find((record) => !record.in);
  const record = empty ?? company.begin(person, { day, shiftId, timingId: '', status: '' });
  rewriteDay(company, record, told);
  return record;
}

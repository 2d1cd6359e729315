import { EDIT_ATTENDANCE } from '@/foundation/requests';
import { daysBetween } from '../clock';
import type { Attendance, Company, Person, Punch, Shift } from '../company';
import {
  closeRecord,
  currentDay,
  daysWithoutWork,
  hasOnlyPunched,
  reasonOfRest,
  recordsOf,
  shiftsOn,
  statusOfSignIn,
  timingOn,
} from './day';

/** A day of the history: its first sign-in and the further ones, or a day without work; or only punches. */
export interface DayOfHistory {
  person: Person;
  day: string;
  records: Attendance[];
  punches: Punch[];
}

export interface Period {
  from?: string;
  to?: string;
}

const isWithin = (day: string, { from, to }: Period) => (!from || day >= from) && (!to || day <= to);

/** What a day is called on which nobody expects work. */
export function nameOfRest(rest: string) {
  if (!daysWithoutWork.includes(rest)) return 'Leave';
  return rest === 'Holiday' ? 'Holiday' : 'Day Off';
}

/** What the history calls a day: the sign-in decides, else what was written down, else the calendar. */
export function statusOf(company: Company, record: Attendance) {
  if (record.status) return record.status;
  const person = company.person(record.personId);
  const rest = person && reasonOfRest(company, person, record.day);
  if (rest) return nameOfRest(rest);
  return person && hasOnlyPunched(company, person, record.day) ? '' : 'Absent';
}

/** A day without a sign-in has something to tell once it is over; a leave is told beforehand. */
function tellsWithoutWork(company: Company, person: Person) {
  const today = company.today();
  const current = currentDay(company, person);
  return (day: string) => {
    const rest = reasonOfRest(company, person, day);
    if (rest) return day <= today || !daysWithoutWork.includes(rest);
    return day < current && shiftsOn(company, person, day).length > 0;
  };
}

/** Where somebody's history begins: whoever was there before the company kept records has none until their own first one. */
function firstDay(company: Company, { startsAt }: Person, known: ReadonlySet<string>) {
  const isNewcomer = company.attendance.some(({ day }) => day <= startsAt);
  return isNewcomer ? startsAt : [...known].toSorted()[0];
}

/** Writes down the days without work since then, so that each can be asked about and corrected. */
function fillGaps(company: Company, person: Person, punches: Punch[], { from = '', to }: Period) {
  const known = new Set([
    ...recordsOf(company, person).map(({ day }) => day),
    ...punches.map(({ at }) => at.slice(0, 10)),
  ]);
  const first = firstDay(company, person, known);
  if (!first) return;
  const last = to ?? company.today();
  const isTold = tellsWithoutWork(company, person);
  for (const day of daysBetween(first > from ? first : from, last)) {
    if (!known.has(day) && isTold(day)) {
      company.begin(person, { day, shiftId: '', timingId: '', status: '' });
    }
  }
}

/** Somebody's days in a period, newest first. */
export function historyOf(company: Company, person: Person, period: Period): DayOfHistory[] {
  const punches = company.punches.filter(({ personId }) => personId === person.id);
  fillGaps(company, person, punches, period);
  const days = new Map<string, DayOfHistory>();
  const dayAt = (day: string) => {
    const known = days.get(day) ?? { person, day, records: [], punches: [] };
    days.set(day, known);
    return known;
  };
  for (const record of recordsOf(company, person)) dayAt(record.day).records.push(record);
  for (const punch of punches) dayAt(punch.at.slice(0, 10)).punches.push(punch);
  return [...days.values()]
    .filter(({ day }) => isWithin(day, period))
    .toSorted((one, other) => other.day.localeCompare(one.day))
    .map((day) => ({ ...day, records: inOrder(day.records) }));
}

/** A day on which somebody worked after all is no empty one. */
function inOrder(records: Attendance[]) {
  const worked = records.filter((record) => record.in);
  if (worked.length === 0) return records.slice(0, 1);
  return worked.toSorted((one, other) => (one.in?.at ?? '').localeCompare(other.in?.at ?? ''));
}

export function hasPendingCorrection(company: Company, record: Attendance) {
  return company.requests.some(
    ({ typeId, status, recordId }) =>
      typeId === EDIT_ATTENDANCE && status === 'Pending' && recordId === record.id,
  );
}

/** Any row of the history, days without work among them. */
export const recordById = (company: Company, id: string | number | null | undefined) =>
  company.attendance.find((record) => record.id === String(id));

/** Makes a day without work an empty one again, of which only the calendar tells. */
export function forget(record: Attendance) {
  const nothing = { shiftId: '', timingId: '', status: '', leaveTypeId: undefined, half: undefined };
  Object.assign(record, { ...nothing, isWrittenDown: false });
}

/** The shift that was worked on a day, also on a free one: by its timing, and one without a record if there is any. */
function shiftWorked(company: Company, person: Person, { id, day, timingId }: Attendance) {
  const isOfDay = (shift: Shift) => !shift.rest && (!shift.day || shift.day === day);
  const freed = person.shifts.filter(isOfDay).toSorted((one, other) => Number(!one.day) - Number(!other.day));
  const shifts = [...shiftsOn(company, person, day), ...freed];
  const others = recordsOf(company, person, day).filter((record) => record.id !== id);
  const open = shifts.filter((shift) => !others.some(({ shiftId }) => shiftId === shift.id));
  return open.find(({ timingIds }) => timingIds.includes(timingId)) ?? open[0] ?? shifts[0];
}

/** Gives the record of a day its shift, where it has none yet. */
export function tieToShift(company: Company, record: Attendance) {
  const person = company.person(record.personId);
  const shift = person && shiftWorked(company, person, record);
  record.shiftId ||= shift?.id ?? '';
  record.timingId ||= shift?.timingIds[0] ?? '';
}

interface Correction {
  /** Date-times. */
  in: string;
  out?: string;
  isRemote?: boolean;
  isInField?: boolean;
}

/** Writes down when somebody really worked; whether that was late follows from it. */
export function correctRecord(
  company: Company,
  record: Attendance,
  { in: start, out: end, ...where }: Correction,
) {
  tieToShift(company, record);
  record.in = { ...record.in, at: start };
  if (end) closeRecord(record, { ...record.out, at: end, isAutomatic: false });
  const person = company.person(record.personId);
  const usual = company.timings.find(({ id }) => id === record.timingId);
  const timing = usual && person && record.half ? timingOn(company, person, usual, record.day) : usual;
  record.status = timing && !person?.isFlexible ? statusOfSignIn(timing, record.day, start) : 'Ontime';
  Object.assign(record, where);
}

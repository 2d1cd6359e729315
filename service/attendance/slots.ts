import { HOME } from '@/foundation/requests';
import { addDays, addMinutes, at, earliest, latest, minutesBetween } from '../clock';
import type { Attendance, Company, Person, Shift, WorkTiming } from '../company';
import { lookUpBy } from '../lookUp';
import { kindOf } from '../requests/kinds';
import type { FiledRequest } from '../requests/request';
import { recordsOf } from './stretches';

// A shift as it stands on a certain day, with what was granted for it: half a leave, permissions, remote work.

export const minutesOfGrace = 15;

/** When a shift is to be worked on a day, as date-times: much of it may lie past midnight. */
interface ShiftTimes {
  from: string;
  /** One may sign in from then on, and until `until`. */
  opens: string;
  until: string;
  end: string;
  hours: number;
}

/** A shift of a day by one of its timings, and what has become of it. */
export interface Slot extends ShiftTimes {
  shift: Shift;
  timing: WorkTiming;
  /** The work that goes on, else what was done last, else why there was none. */
  record?: Attendance;
  /** When whoever may come is expected. */
  due: string;
  /** Whether nobody can sign in to it at any time: it was worked, and no permission lets them come back, or it is free. */
  isTaken: boolean;
  /** Whether one can sign in to it by now. */
  isOpen: boolean;
}

/** Whether nobody can work both. */
export const overlap = (one: ShiftTimes, other: ShiftTimes) => one.from < other.end && other.from < one.end;

interface Stretch {
  start: string;
  end: string;
}

const requestsByPerson = lookUpBy(({ personId }: FiledRequest) => personId);

/** The accepted requests that touch a day. */
const grantedOn = (company: Company, person: Person, day: string) =>
  requestsByPerson(company.requests, person.id).filter(
    ({ status, from, to }) => status === 'Accepted' && from <= day && day <= to,
  );

/** Whether two timings may be of one shift: where one isn't told, it may be any. */
const areOfOneShift = ({ shifts }: Person, one?: string, other?: string) =>
  !one ||
  !other ||
  one === other ||
  shifts.some(({ timingIds }) => timingIds.includes(one) && timingIds.includes(other));

/** What a record says of a shift of which one half is a leave; the word of a manager counts more than a request. */
export function halfWorked(
  company: Company,
  person: Person,
  day: string,
  timingId: string,
): Pick<Attendance, 'half' | 'leaveTypeId'> {
  const isMeant = (one: { timingId?: string }) => areOfOneShift(person, one.timingId, timingId);
  const told = recordsOf(company, person, day).find(
    (record) => record.in && record.isWrittenDown && isMeant(record),
  );
  if (told) return { half: told.half, leaveTypeId: told.leaveTypeId };
  const request = grantedOn(company, person, day).find(
    (one) => kindOf(company, one.typeId)?.isHalfDay && isMeant(one),
  );
  return request ? { half: request.half, leaveTypeId: request.typeId } : {};
}

/** Whether a shift may be worked remotely on a day: always, or because it was asked for. */
export const mayBeRemote = (company: Company, person: Person, shift: Shift, day: string) =>
  shift.officeDay !== day &&
  (shift.isRemoteAllowed ||
    grantedOn(company, person, day).some(
      ({ typeId, timingId }) => typeId === HOME && (!timingId || shift.timingIds.includes(timingId)),
    ));

/** Of half a day only the times of the part that is worked. */
export function timesOn(company: Company, person: Person, timing: WorkTiming, day: string): ShiftTimes {
  const half = timing.isHalf ? undefined : halfWorked(company, person, day, timing.id).half;
  const hours = half ? timing.hours / 2 : timing.hours;
  const moment = (time: string, date = day) =>
    half === 'second' ? addMinutes(at(date, time), hours * 60) : at(date, time);
  const from = moment(timing.from);
  return {
    from,
    opens: moment(timing.earliest ?? timing.from),
    until: moment(timing.until, timing.until <= timing.from ? addDays(day, 1) : day),
    end: addMinutes(from, hours * 60),
    hours,
  };
}

/** The same as a work timing, whose times of day may belong to the next one. */
export function timingOn(company: Company, person: Person, timing: WorkTiming, day: string): WorkTiming {
  const { from, until, hours } = timesOn(company, person, timing, day);
  return { ...timing, from: from.slice(11, 16), until: until.slice(11, 16), hours };
}

/** The hours of a shift in which somebody needn't be there. */
const permissionsOn = (company: Company, person: Person, day: string, id: string): Stretch[] =>
  grantedOn(company, person, day)
    .filter(({ typeId, timingId }) => timingId === id && kindOf(company, typeId)?.isPermission)
    .flatMap(({ start, end }) => (start && end ? { start, end } : []))
    .toSorted((one, other) => one.start.localeCompare(other.start));

/** When somebody is expected who is missing since a moment: where a permission covers it, with the end of that. */
const expectedSince = (permissions: Stretch[], since: string) =>
  permissions.reduce(
    (due, { start, end }) => (due < end && minutesBetween(due, start) <= minutesOfGrace ? end : due),
    since,
  );

const byStart = (one: Attendance, other: Attendance) => (one.in?.at ?? '').localeCompare(other.in?.at ?? '');

/** One may be as late after a permission as for the shift itself, but not until that is over. */
const stillOpenAfter = (due: string, { from, until, end }: ShiftTimes) =>
  earliest(end, addMinutes(due, minutesBetween(from, until)));

/** A permission keeps the shift open for whoever is to come with its end, unless that is the end of the shift as well. */
function slotOf(
  company: Company,
  person: Person,
  day: string,
  { shift, timing, record }: Pick<Slot, 'shift' | 'timing' | 'record'>,
): Slot {
  const times = timesOn(company, person, timing, day);
  const missingSince = record?.out?.at ?? times.from;
  const due = expectedSince(permissionsOn(company, person, day, timing.id), missingSince);
  const isExcused = due !== missingSince && due < times.end;
  const until = isExcused ? latest(times.until, stillOpenAfter(due, times)) : times.until;
  // An absence keeps nobody from coming after all.
  const isTaken = record?.in ? !record.out || !isExcused : record !== undefined && record.status !== 'Absent';
  const isOpen = !isTaken && company.now() <= until;
  return { ...times, until, shift, timing, record, due, isTaken, isOpen };
}

/** A shift on a day, by the timing of the work that was done in it, or by each that can be chosen. */
export function slotsOf(company: Company, person: Person, day: string, shift: Shift): Slot[] {
  const own = recordsOf(company, person, day).filter(({ shiftId }) => shiftId === shift.id);
  const work = own.filter((record) => record.in).toSorted(byStart);
  const worked = work.find(({ out }) => !out) ?? work.at(-1);
  const record = worked ?? own.find(({ status }) => status);
  const slotsFor = (ids: string[]) =>
    company.timings
      .filter(({ id }) => ids.includes(id))
      .map((timing) => slotOf(company, person, day, { shift, timing, record }));
  if (worked) return slotsFor([worked.timingId]);
  const slots = slotsFor(shift.timingIds);
  return record && !slots.some(({ isOpen }) => isOpen) ? slotsFor([record.timingId]) : slots;
}

/** How many minutes of a day some stretches take together, whatever they have in common. */
function minutesOfAll(stretches: Stretch[]) {
  let [minutes, until] = [0, ''];
  for (const { start, end } of stretches.toSorted((one, other) => one.start.localeCompare(other.start))) {
    const from = latest(start, until);
    if (end <= from) continue;
    minutes += minutesBetween(from, end);
    until = end;
  }
  return minutes;
}

/** The timing of some work, with the permissions for it and what was worked in the shift before. */
function aroundWork(company: Company, person: Person, record: Attendance) {
  const timing = company.timings.find(({ id }) => id === record.timingId);
  const begun = record.in?.at ?? '';
  const before = recordsOf(company, person, record.day)
    .filter(({ shiftId, out }) => shiftId === record.shiftId && out && out.at <= begun)
    .toSorted(byStart);
  return timing && { timing, before, permissions: permissionsOn(company, person, record.day, timing.id) };
}

/** When the work of a record should have begun. */
export function dueOf(company: Company, person: Person, record: Attendance) {
  const around = aroundWork(company, person, record);
  if (!around) return undefined;
  const { from } = timesOn(company, person, around.timing, record.day);
  return expectedSince(around.permissions, around.before.at(-1)?.out?.at ?? from);
}

export const statusOfSignIn = (due: string, time: string) =>
  minutesBetween(due, time) > minutesOfGrace ? 'Late' : 'Ontime';

/** When the hours of a shift are done; those of permissions count like work. */
export function endOfHours(company: Company, person: Person, record: Attendance) {
  const start = record.in?.at ?? record.day;
  const around = aroundWork(company, person, record);
  if (!around) return start;
  const { hours } = timesOn(company, person, around.timing, record.day);
  const worked = around.before.flatMap(({ in: begun, out }) =>
    begun && out ? { start: begun.at, end: out.at } : [],
  );
  const minutesLeft = (end: string) =>
    hours * 60 - minutesOfAll([...around.permissions, ...worked, { start, end }]);
  // Work within a permission doesn't count twice, so each may leave some of it to do.
  return [start, ...around.permissions].reduce<string>(
    (end) => addMinutes(end, Math.max(0, minutesLeft(end))),
    start,
  );
}

/** Whether a permission lets somebody leave their work at a moment. */
export const hasPermissionAt = (
  company: Company,
  person: Person,
  { day, timingId }: Attendance,
  time: string,
) => permissionsOn(company, person, day, timingId).some(({ start, end }) => start <= time && time < end);

import { DAY_OFF } from '@/foundation/requests';
import { addDays, addMinutes, at, minutesBetween, timeOf, weekdayOf } from '../clock';
import type { Attendance, Company, Person, Punch, Shift, WorkTiming } from '../company';
import { lookUpBy } from '../lookUp';
import { kindOf } from '../requests/kinds';
import type { FiledRequest } from '../requests/request';

/** Reasons of rest that are no leave. */
export const daysWithoutWork = ['Weekend', 'Day Off', 'Holiday'];

export const minutesOfGrace = 15;

const recordsByPerson = lookUpBy(({ personId }: Attendance) => personId);

export function recordsOf(company: Company, person: Person, day?: string) {
  return recordsByPerson(company.attendance, person.id).filter((record) => !day || record.day === day);
}

const punchesByPerson = lookUpBy(({ personId }: Punch) => personId);

/** A day of the past of which only a fingerprint device tells: whoever it names was there. */
export const hasOnlyPunched = (company: Company, person: Person, day: string) =>
  day < company.today() &&
  punchesByPerson(company.punches, person.id).some(({ at: time }) => time.startsWith(day)) &&
  !recordsOf(company, person, day).some((record) => record.in || record.status);

/** The stretch of work that has no end yet. */
export function openRecord(company: Company, person: Person): Attendance | undefined {
  return recordsOf(company, person).findLast((record) => record.in && !record.out);
}

/** The record that today's check-ins and breaks belong to. */
export function presentRecord(company: Company, person: Person) {
  return (
    openRecord(company, person) ?? recordsOf(company, person, company.today()).findLast((record) => record.in)
  );
}

/** How long a clock-in without an end counts: nobody works longer at a stretch. */
const longestFlexibleWork = 16 * 60;

/** When the work of a sign-in is done, at the latest. Nobody is still there because they forgot to sign out. */
function endOfWork(company: Company, person: Person, { in: start, day, timingId }: Attendance) {
  const begun = start?.at ?? day;
  if (person.isFlexible) return addMinutes(begun, longestFlexibleWork);
  const usual = company.timings.find(({ id }) => id === timingId);
  if (!usual) return begun;
  const timing = timingOn(company, person, usual, day);
  const { from } = windowOf(timing, day);
  const isEarly = begun < from;
  return addMinutes(isEarly ? from : begun, timing.hours * 60);
}

/** What tells that somebody is at work, or was on that day. */
function workOn(company: Company, person: Person, day: string) {
  const open = day === company.today() ? openRecord(company, person) : undefined;
  const isStillOn = open && company.now() <= endOfWork(company, person, open);
  return isStillOn ? open : recordsOf(company, person, day).findLast((record) => record.in);
}

/** The name of a request that takes whole days off; some hours of leave leave the day a working one. */
export function wholeDayOff(
  company: Company,
  { typeId, leaveHours }: Pick<FiledRequest, 'typeId' | 'leaveHours'>,
) {
  const kind = kindOf(company, typeId);
  return !leaveHours && (kind?.isLeave || typeId === DAY_OFF) ? kind?.name : undefined;
}

/** What somebody has asked for that takes a whole day off, decided or not. */
export function requestsForRest(company: Company, person: Person, day: string) {
  return company.requests.filter(
    (request) =>
      request.personId === person.id &&
      request.from <= day &&
      day <= request.to &&
      wholeDayOff(company, request) !== undefined,
  );
}

/** By an assignment for certain days, not by the employee's own schedule. */
export const isAssigned = ({ configuration }: Shift) => configuration === 'exception';

/** On top of whatever else the day has: assigned, and in place of no other shift. */
export const isExtra = (shift: Shift) => isAssigned(shift) && !shift.isInstead;

/** Whether somebody did the work of a day, whatever had freed it; what was added to a free day leaves it one. */
export function hasWorked(company: Company, person: Person, day: string) {
  const isExtraWork = ({ shiftId }: Attendance) =>
    person.shifts.some((shift) => shift.id === shiftId && isExtra(shift));
  return recordsOf(company, person, day).some((record) => record.in && !isExtraWork(record));
}

/** What the record of a day without work says; once somebody worked after all, the work counts. */
const toldOf = (company: Company, person: Person, day: string) =>
  hasWorked(company, person, day)
    ? undefined
    : recordsOf(company, person, day).find((record) => !record.in && record.status);

function plannedRest(company: Company, person: Person, day: string) {
  const assigned = person.shifts.findLast((shift) => shift.day === day && shift.isInstead);
  if (assigned) return assigned.rest;
  if (company.holidays.includes(day)) return 'Holiday';
  return person.daysOff.includes(weekdayOf(day)) ? 'Weekend' : undefined;
}

/** What frees a day. What was granted, or written down by a manager, frees it of planned shifts too. */
function restOn(company: Company, person: Person, day: string) {
  const told = toldOf(company, person, day);
  if (told?.status === 'Absent') return undefined;
  if (told) {
    const reason = kindOf(company, told.leaveTypeId ?? '')?.name ?? told.status;
    return { reason, isGranted: true, isWrittenDown: true };
  }
  const accepted = requestsForRest(company, person, day).find(({ status }) => status === 'Accepted');
  const reason = accepted ? wholeDayOff(company, accepted) : plannedRest(company, person, day);
  return reason ? { reason, isGranted: accepted !== undefined } : undefined;
}

/**
 * Why nobody expects work on a day, in the service's words; nothing on a working day. Missing all that was added to a free day
 * is an absence, but on a leave nobody is absent.
 */
export function reasonOfRest(company: Company, person: Person, day: string) {
  const rest = restOn(company, person, day);
  if (!rest || rest.isWrittenDown || !daysWithoutWork.includes(rest.reason)) return rest?.reason;
  return hasMissedExtra(company, person, day) ? undefined : rest.reason;
}

/** Where somebody stands on a day, as lists of employees tell it. */
export function workingStatus(company: Company, person: Person, day = company.today()) {
  const record = workOn(company, person, day);
  if (record) return record.status === 'Late' ? 'Late' : 'Present';
  const rest = reasonOfRest(company, person, day);
  if (rest) return daysWithoutWork.includes(rest) ? 'Day Off' : 'Leave';
  if (hasOnlyPunched(company, person, day)) return 'Present';
  const hasMissedAll =
    shiftsShownOn(company, person, day).length > 0 && !canStillSignIn(company, person, day);
  return hasMissedAll ? 'Absent' : 'Not signed in';
}

/** Whoever names no shift means the day's first. */
const extraLast = (one: Shift, other: Shift) => Number(isExtra(one)) - Number(isExtra(other));

/** The shifts of a day; extra ones count whatever frees it. */
export function shiftsOn(company: Company, person: Person, day: string): Shift[] {
  const rest = restOn(company, person, day);
  const isChanged = person.shifts.some((shift) => shift.day === day && shift.isInstead);
  const hasUsualOnes = !isChanged && day >= person.startsAt && !rest;
  const isToBeWorked = (shift: Shift) => {
    if (shift.rest) return false;
    if (!shift.day) return hasUsualOnes;
    return shift.day === day && (isExtra(shift) || !rest?.isGranted);
  };
  return person.shifts.filter(isToBeWorked).toSorted(extraLast);
}

/** Stands for a shift that was taken away after somebody had signed in to it. */
const formerShift = ({ shiftId, timingId, day }: Attendance): Shift => ({
  id: shiftId,
  configuration: 'exception',
  day,
  timingIds: [timingId],
  workplaceIds: [],
});

/** The shifts that a day shows: those to be worked, and those of which a record says that they were, or should have been. */
export function shiftsShownOn(company: Company, person: Person, day: string): Shift[] {
  const isOffByPlan = person.shifts.some((shift) => shift.day === day && shift.rest);
  // On a planned day off somebody may work, and nobody is absent who doesn't.
  const planned = shiftsOn(company, person, day).filter(
    (shift) => !isOffByPlan || isExtra(shift) || mayBegin(company, person, shift, day),
  );
  const told = recordsOf(company, person, day).filter(
    ({ in: start, status }) => start || status === 'Absent',
  );
  const former = told.filter(({ shiftId }) => !person.shifts.some(({ id }) => id === shiftId));
  return [
    ...person.shifts
      .filter((shift) => planned.includes(shift) || told.some(({ shiftId }) => shiftId === shift.id))
      .toSorted(extraLast),
    ...former.map(formerShift),
  ];
}

export function windowOf(timing: Pick<WorkTiming, 'from' | 'until' | 'earliest'>, day: string) {
  const from = at(day, timing.from);
  const endsNextDay = timing.until <= timing.from;
  return {
    from,
    until: at(endsNextDay ? addDays(day, 1) : day, timing.until),
    earliest: timing.earliest && at(day, timing.earliest),
  };
}

/** The half of a day that somebody works beside a granted half of leave. */
const halfDayOn = (company: Company, person: Person, day: string) =>
  company.requests.find(
    ({ personId, status, from, typeId }) =>
      personId === person.id && status === 'Accepted' && from === day && kindOf(company, typeId)?.isHalfDay,
  );

/** What a record says of such a day. */
export function halfWorked(
  company: Company,
  person: Person,
  day: string,
): Pick<Attendance, 'half' | 'leaveTypeId'> {
  const request = halfDayOn(company, person, day);
  return request ? { half: request.half, leaveTypeId: request.typeId } : {};
}

/** A work timing as it is on a day: of half a day only the part that is worked. */
export function timingOn(company: Company, person: Person, timing: WorkTiming, day: string): WorkTiming {
  const half = timing.isHalf ? undefined : halfDayOn(company, person, day)?.half;
  if (!half) return timing;
  const hours = timing.hours / 2;
  const moved = (time: string) =>
    half === 'first' ? time : timeOf(addMinutes(at(day, time), hours * 60)).slice(0, 5);
  return {
    ...timing,
    hours,
    from: moved(timing.from),
    until: moved(timing.until),
    earliest: timing.earliest && moved(timing.earliest),
  };
}

/** Whether nobody has signed in to a shift yet, and one still can: on flexible hours until the day is over. */
function mayBegin(company: Company, person: Person, shift: Shift, day: string) {
  if (recordsOf(company, person, day).some(({ shiftId }) => shiftId === shift.id)) return false;
  if (person.isFlexible) return day >= company.today();
  return company.timings.some(
    (timing) =>
      shift.timingIds.includes(timing.id) &&
      company.now() <= windowOf(timingOn(company, person, timing, day), day).until,
  );
}

const canStillSignIn = (company: Company, person: Person, day: string) =>
  shiftsOn(company, person, day).some((shift) => mayBegin(company, person, shift, day));

function hasMissedExtra(company: Company, person: Person, day: string) {
  const extra = person.shifts.filter((shift) => shift.day === day && isExtra(shift) && !shift.rest);
  return (
    extra.length > 0 &&
    !recordsOf(company, person, day).some((record) => record.in) &&
    !extra.some((shift) => mayBegin(company, person, shift, day))
  );
}

/** The day whose shifts may yet begin: after midnight still yesterday, for a night shift. */
export function currentDay(company: Company, person: Person) {
  const today = company.today();
  const yesterday = addDays(today, -1);
  return !person.isFlexible && canStillSignIn(company, person, yesterday) ? yesterday : today;
}

/** The day somebody is at: that of an open shift, however long ago, else the current one. */
export const presentDay = (company: Company, person: Person) =>
  openRecord(company, person)?.day ?? currentDay(company, person);

export function statusOfSignIn(timing: WorkTiming, day: string, time: string) {
  return minutesBetween(at(day, timing.from), time) > minutesOfGrace ? 'Late' : 'Ontime';
}

export function minutesWorked({ in: start, out }: Attendance, now: string) {
  return start ? minutesBetween(start.at, out?.at ?? now) : 0;
}

export const minutesOf = (company: Company, records: Attendance[]) =>
  records.reduce((sum, record) => sum + minutesWorked(record, company.now()), 0);

/** The leaves and permissions of the day that a sign-in to this timing deletes. Extra work leaves a day off what it is. */
export function requestsInTheWay(
  company: Company,
  person: Person,
  day: string,
  shift: Shift,
  timingId: string,
) {
  const isFreeTime = ({ typeId }: FiledRequest) => {
    const kind = kindOf(company, typeId);
    return kind?.isAbsence || kind?.isPermission;
  };
  return company.requests.filter(
    (request) =>
      isFreeTime(request) &&
      !(isExtra(shift) && wholeDayOff(company, request)) &&
      request.personId === person.id &&
      request.status !== 'Rejected' &&
      request.from <= day &&
      day <= request.to &&
      request.timingId !== timingId,
  );
}

export function openCheckInOf(record: Attendance | undefined) {
  return record?.checkIns.findLast((checkIn) => !checkIn.out);
}

export function openBreakOf(record: Attendance | undefined) {
  return record?.breaks.findLast((pause) => !pause.to);
}

/** Ends a stretch of work; what is still open inside it ends with it. */
export function closeRecord(record: Attendance, mark: NonNullable<Attendance['out']>) {
  record.out = mark;
  const checkIn = openCheckInOf(record);
  if (checkIn) checkIn.out = { ...mark, answers: [], fileIds: [] };
  const pause = openBreakOf(record);
  if (pause) pause.to = mark.at;
}

/** What is left of the running break, and of the day's. */
export function breakTimeLeft(
  record: Attendance,
  rules: { sessionMinutes: number; totalMinutes: number },
  now: string,
) {
  const used = record.breaks.reduce((sum, { from, to }) => sum + minutesBetween(from, to ?? now), 0);
  const running = openBreakOf(record);
  const ofDay = Math.max(0, rules.totalMinutes - used);
  if (!running) return { ofDay, ofSession: Math.min(rules.sessionMinutes, ofDay) };
  const ofSession = rules.sessionMinutes - minutesBetween(running.from, now);
  return { ofDay, ofSession: Math.max(0, Math.min(ofSession, ofDay)) };
}

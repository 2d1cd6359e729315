import type { Attendance, Company, Person, Shift, Workplace } from '../company';
import { question, refusal } from '../errors';
import { settle } from '../requests/balance';
import type { Input } from '../types';
import {
  closeRecord,
  halfWorked,
  minutesWorked,
  openRecord,
  presentDay,
  recordsOf,
  requestsInTheWay,
  shiftsOn,
  statusOfSignIn,
  timingOn,
  windowOf,
} from './day';
import { markOf, positionOf } from './stamp';

const refusals = { elsewhere: question, rule: refusal };

export const shiftOf = (person: Person, record: Attendance | undefined) =>
  person.shifts.find(({ id }) => id === record?.shiftId);

export function timingOf(company: Company, record: Attendance) {
  const timing = company.timings.find(({ id }) => id === record.timingId);
  const person = company.person(record.personId);
  return timing && person && timingOn(company, person, timing, record.day);
}

interface ShiftChoice {
  timingId?: string | null;
  shiftId?: string | null;
  date?: string | null;
}

/** The one that is named, else the day's first. */
export function chosenShift(company: Company, person: Person, { timingId, shiftId, date }: ShiftChoice) {
  const day = date?.slice(0, 10) || presentDay(company, person);
  const shift = shiftsOn(company, person, day).find(({ id }) => !shiftId || id === shiftId);
  const timing = company.timings.find(
    ({ id }) => (!timingId || id === timingId) && shift?.timingIds.includes(id),
  );
  return { day, shift, timing: timing && timingOn(company, person, timing, day) };
}

export const mayBeRemote = ({ isRemoteAllowed = false, officeDay }: Shift, day: string) =>
  isRemoteAllowed && officeDay !== day;

/** Who works at the office after all isn't asked about remote work again today. */
export function dismissRemoteWork(company: Company, person: Person) {
  const day = presentDay(company, person);
  for (const shift of shiftsOn(company, person, day)) shift.officeDay = day;
}

/** A sign-in by its id, else the one that is open. */
export function signInRecord(company: Company, person: Person, id: string | null | undefined) {
  const record = id
    ? recordsOf(company, person).find((known) => known.id === id)
    : openRecord(company, person);
  if (!record?.in) throw refusal('You are not signed in');
  return record;
}

export function hasWorkedEnough(company: Company, record: Attendance) {
  return minutesWorked(record, company.now()) >= (timingOf(company, record)?.hours ?? 0) * 60;
}

/** The rules that come before position, place and face. */
function shiftToBegin(company: Company, person: Person, input: Input<'SignInInput'>) {
  const { day, shift, timing } = chosenShift(company, person, {
    timingId: input.actual_work_timing_id,
    shiftId: input.applicable_type_config_id,
    date: input.date,
  });
  if (!shift || !timing) throw refusal('You have no such shift on this day');
  if (recordsOf(company, person, day).some(({ shiftId }) => shiftId === shift.id)) {
    throw refusal('You have already signed in to this shift');
  }
  if (openRecord(company, person)) throw refusal('Sign out of your other shift first');
  const { earliest, from, until } = windowOf(timing, day);
  const opens = earliest ?? from;
  if (company.now() < opens) throw refusal(`Signing in opens at ${opens.slice(0, 16)}`);
  if (company.now() > until) throw refusal(`Signing in closed at ${until.slice(0, 16)}`);
  if (input.from_home === 1 && !mayBeRemote(shift, day))
    throw refusal('This shift can not be worked remotely');
  return { day, shift, timing };
}

/** Records a sign-in, or answers the workplaces to choose from. */
export function signIn(
  company: Company,
  person: Person,
  input: Input<'SignInInput'>,
): Attendance | Workplace[] {
  const { day, shift, timing } = shiftToBegin(company, person, input);
  const isRemote = input.from_home === 1;
  const stamp = {
    position: positionOf(input),
    isMocked: input.mocked_location_in === 1,
    skipsPosition: input.skip_location_validation === 1,
    isRemote,
    workplaceId: input.sign_in_space_id,
    placeId: input.sign_in_sub_location_id,
    face: input.face,
    needsFace: timing.needsFace && (!isRemote || timing.needsFaceAtHome),
  };
  const mark = markOf(company, shift, stamp, refusals);
  if (Array.isArray(mark)) return mark;
  const inTheWay = requestsInTheWay(company, person, day, shift, timing.id);
  settle(company, person, () => {
    company.requests = company.requests.filter((request) => !inTheWay.includes(request));
  });
  return company.begin(person, {
    day,
    shiftId: shift.id,
    timingId: timing.id,
    in: mark,
    status: statusOfSignIn(timing, day, mark.at),
    isRemote,
    ...halfWorked(company, person, day),
  });
}

/** Records a sign-out, or answers the workplaces to choose from. */
export function signOut(
  company: Company,
  person: Person,
  input: Input<'SignOutInput'>,
): Attendance | Workplace[] {
  const record = signInRecord(company, person, input.sign_in_id);
  if (record.out) throw refusal('You have already signed out of this shift');
  if (!hasWorkedEnough(company, record) && input.skip_early_sign_out_validation !== 1) {
    throw refusal('You have not completed your work hours', { parameters: { workhoursExceed: false } });
  }
  const timing = timingOf(company, record);
  const stamp = {
    position: positionOf(input),
    isMocked: input.mocked_location_out === 1,
    skipsPosition: input.skip_location_validation === 1,
    isRemote: record.isRemote,
    workplaceId: input.sign_out_space_id,
    placeId: input.sign_out_sub_location_id,
    face: input.face,
    needsFace: record.isRemote ? timing?.needsFaceAtHome : timing?.needsFace,
  };
  const mark = markOf(company, shiftOf(person, record), stamp, refusals);
  if (Array.isArray(mark)) return mark;
  closeRecord(record, mark);
  return record;
}

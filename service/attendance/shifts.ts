import type { Attendance, Company, Mark, Person, Workplace } from '../company';
import { question, refusal } from '../errors';
import { settle } from '../requests/balance';
import { bringUpOvertime } from '../requests/overtime';
import type { Input } from '../types';
import {
  closeRecord,
  endOfHours,
  halfWorked,
  hasPermissionAt,
  mayBeRemote,
  openRecord,
  presentDay,
  recordsOf,
  requestsInTheWay,
  type Slot,
  shiftsOn,
  slotsOn,
  statusOfSignIn,
  timingOn,
} from './day';
import { forget } from './history';
import { markOf, positionOf } from './stamp';

const refusals = { elsewhere: question, rule: refusal };

export const shiftOf = (person: Person, record: Attendance | undefined) =>
  person.shifts.find(({ id }) => id === record?.shiftId);

/** The timing of a record as it was on that day. */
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
export function chosenSlot(company: Company, person: Person, { timingId, shiftId, date }: ShiftChoice) {
  const day = date?.slice(0, 10) || presentDay(company, person);
  const slots = slotsOn(company, person, day);
  const id = shiftId || slots[0]?.shift.id;
  const slot = slots.find(({ shift, timing }) => shift.id === id && (!timingId || timing.id === timingId));
  return { day, slot };
}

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

/** Whether somebody may leave without being asked, to the minute: their hours are done, or they have a permission. */
export function hasWorkedEnough(company: Company, record: Attendance, time = company.now()) {
  const person = company.person(record.personId);
  if (!person || hasPermissionAt(company, person, record, time)) return true;
  return time.slice(0, 16) >= endOfHours(company, person, record).slice(0, 16);
}

/** The rules that come before position, place and face. */
function slotToBegin(company: Company, person: Person, input: Input<'SignInInput'>) {
  const { day, slot } = chosenSlot(company, person, {
    timingId: input.actual_work_timing_id,
    shiftId: input.applicable_type_config_id,
    date: input.date,
  });
  if (!slot) throw refusal('You have no such shift on this day');
  if (slot.isTaken) throw refusal('You have already signed in to this shift');
  if (openRecord(company, person)) throw refusal('Sign out of your other shift first');
  const { opens, until } = slot;
  if (company.now() < opens) throw refusal(`Signing in opens at ${opens.slice(0, 16)}`);
  if (company.now() > until) throw refusal(`Signing in closed at ${until.slice(0, 16)}`);
  if (input.from_home === 1 && !mayBeRemote(company, person, slot.shift, day))
    throw refusal('This shift can not be worked remotely');
  return { day, slot };
}

/** Has somebody begun to work in a shift. What was written down as an absence was none then. */
export function beginSlot(
  company: Company,
  person: Person,
  day: string,
  { shift, timing, due, record: told }: Slot,
  work: Pick<Attendance, 'isRemote'> & { in: Mark },
) {
  const absence = told?.in ? undefined : told;
  if (absence) settle(company, person, () => forget(absence));
  const details = {
    shiftId: shift.id,
    timingId: timing.id,
    status: statusOfSignIn(due, work.in.at),
    ...work,
    ...halfWorked(company, person, day, timing.id),
  };
  return absence ? Object.assign(absence, details) : company.begin(person, { day, ...details });
}

/** Records a sign-in, or answers the workplaces to choose from. */
export function signIn(
  company: Company,
  person: Person,
  input: Input<'SignInInput'>,
): Attendance | Workplace[] {
  const { day, slot } = slotToBegin(company, person, input);
  const { shift, timing } = slot;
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
  return beginSlot(company, person, day, slot, { in: mark, isRemote });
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
  bringUpOvertime(company, person, record);
  return record;
}

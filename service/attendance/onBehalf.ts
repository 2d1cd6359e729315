import { addMinutes, minutesBetween } from '../clock';
import type { Attendance, Company, Mark, Person, Shift, WorkTiming } from '../company';
import { refusal } from '../errors';
import type { Input } from '../types';
import { closeRecord, halfWorked, openRecord, recordsOf, statusOfSignIn, windowOf } from './day';
import { officesOf } from './places';
import { chosenShift, shiftOf, signInRecord, timingOf } from './shifts';

// What a manager records for somebody whose phone is flat: when and where is their word, not the device's.

interface ToldPlace {
  workplaceId: string | null | undefined;
  placeId: string | null | undefined;
}

function toldMark(company: Company, shift: Shift | undefined, time: string, told: ToldPlace): Mark {
  const office = officesOf(company, shift?.workplaceIds ?? []).find(({ id }) => id === told.workplaceId);
  if (!office) throw refusal('Choose the workplace');
  const place = office.places.find(({ id }) => id === told.placeId);
  if (office.places.length > 0 && !place) throw refusal(`Choose the location at ${office.name}`);
  return { at: time, workplaceId: office.id, placeId: place?.id };
}

function toldTime(text: string | null | undefined) {
  if (!/^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(text ?? '')) throw refusal('Choose the day and the time');
  return `${text}:00`;
}

function checkWindow(timing: WorkTiming, day: string, time: string) {
  const { earliest, from, until } = windowOf(timing, day);
  const opens = earliest ?? from;
  if (time >= opens && time <= until) return;
  throw refusal(`This shift takes sign-ins from ${opens.slice(0, 16)} to ${until.slice(0, 16)}`);
}

/** Somebody signed in ahead of time could sign in to nothing else until then. */
function checkHasCome(company: Company, time: string, what: string) {
  if (time > company.now()) throw refusal(`The ${what} time lies in the future`);
}

/** When the work begins; whoever is there before signs in now. */
export function expectedStart(company: Company, timing: WorkTiming, day: string) {
  const { from } = windowOf(timing, day);
  return addMinutes(from, Math.min(0, minutesBetween(from, company.now())));
}

export function signInOnBehalf(
  company: Company,
  person: Person,
  input: Input<'SignInOnBehalfInput'>,
): Attendance {
  const { day, shift, timing } = chosenShift(company, person, {
    timingId: input.work_timing_id,
    shiftId: input.applicable_type_config_id,
    date: input.date,
  });
  if (!shift || !timing) throw refusal('The employee has no such shift on this day');
  if (recordsOf(company, person, day).some(({ shiftId }) => shiftId === shift.id)) {
    throw refusal('The employee has already signed in to this shift');
  }
  if (openRecord(company, person)) throw refusal('The employee is still signed in to another shift');
  const time = toldTime(input.sign_in_time);
  checkWindow(timing, day, time);
  checkHasCome(company, time, 'sign-in');
  const isRemote = input.from_home === 1;
  if (isRemote && !shift.isRemoteAllowed) throw refusal('This shift can not be worked remotely');
  const told = { workplaceId: input.location_id, placeId: input.sign_in_sub_location_id };
  return company.begin(person, {
    day,
    shiftId: shift.id,
    timingId: timing.id,
    in: isRemote ? { at: time } : toldMark(company, shift, time, told),
    status: statusOfSignIn(timing, day, time),
    isRemote,
    ...halfWorked(company, person, day),
  });
}

/** When the work is done; whoever is still at it leaves now. */
export function expectedEnd(company: Company, record: Attendance) {
  const start = record.in?.at ?? company.now();
  const hours = timingOf(company, record)?.hours ?? 0;
  return addMinutes(start, Math.min(hours * 60, minutesBetween(start, company.now())));
}

export function signOutOnBehalf(
  company: Company,
  person: Person,
  input: Input<'SignOutOnBehalfInput'>,
): Attendance {
  const record = signInRecord(company, person, input.sign_in_id);
  if (record.out) throw refusal('The employee has already signed out of this shift');
  const time = toldTime(input.sign_out_time);
  checkHasCome(company, time, 'sign-out');
  const minutes = minutesBetween(record.in?.at ?? time, time);
  if (minutes < 0) throw refusal('The sign-out lies before the sign-in');
  const isEarly = minutes < (timingOf(company, record)?.hours ?? 0) * 60;
  if (isEarly && input.skip_early_sign_out_validation !== 1) {
    const reason = 'The employee has not completed the work hours. Submit again to sign out anyway';
    throw refusal(reason, { parameters: { workhoursExceed: false } });
  }
  const told = { workplaceId: input.location_id, placeId: input.sign_out_sub_location_id };
  closeRecord(
    record,
    record.isRemote ? { at: time } : toldMark(company, shiftOf(person, record), time, told),
  );
  return record;
}

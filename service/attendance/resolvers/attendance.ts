/*
 * Answers what the attendance screens ask about shifts and carries out signing in and out. Apart
 * from the caller's own status, each request first settles which person it concerns and then
 * leaves the rules of time and place to the day and shifts modules. The list of a day is built
 * slot by slot, and a reason for rest may then be put in front of it. The mutations end in one
 * shared step that tells a finished signing from a list of offices still to choose from.
 */
import { at, duration } from '../../clock';
import type { Attendance, Company, Person, Workplace } from '../../company';
import { type Context, caller } from '../../context';
import { missingRight } from '../../errors';
import { tellElsewhere } from '../../notifications/occasions';
import { officeAnswer } from '../../people/people';
import { attendingPerson, has } from '../../rights';
import type { Answer, Input, Mutations, Queries } from '../../types';
import {
  hasOnlyPunched,
  mayBeRemote,
  minutesOf,
  openRecord,
  presentDay,
  reasonOfRest,
  requestsInTheWay,
  type Slot,
  slotsOn,
} from '../day';
import { expectedEnd, expectedStart } from '../onBehalf';
import { officesOf } from '../places';
import { chosenSlot, hasWorkedEnough, shiftOf, signIn, signInRecord, signOut, timingOf } from '../shifts';
import { officesHere, positionOf } from '../stamp';
import { choiceAnswer, flag, placeChoices, placeNames, signInOutAnswer } from './records';

/** What a shift offers its employee now. */
function offerOf({ record, isOpen }: Slot, hasCome: boolean) {
  // This test comes first, so an employee who is signed in can still sign out after the slot has
  // closed, and on an earlier day.
  if (record?.in && !record.out) return 'sign_out';
  // A slot whose record already has both ends gets here too, so isOpen alone decides whether a
  // past or present day offers it again. A future day hides it even when the slot is open.
  return isOpen && hasCome ? 'sign_in' : 'hide';
}

function shiftRow(company: Company, person: Person, day: string, slot: Slot) {
  const { shift, timing, record, from, opens, until, hours } = slot;
  // The comparison is strict, so a shift whose last moment is exactly now is not missed yet. The
  // result only matters where the record brings no status of its own.
  const isMissed = company.now() > until && !hasOnlyPunched(company, person, day);
  // Days are compared as texts, year first, so today and earlier days count as come and tomorrow
  // does not.
  const offer = offerOf(slot, day <= company.today());
  const signInPlace = placeNames(company, record?.in);
  const signOutPlace = placeNames(company, record?.out);
  // Without a record the sign-in time stays undefined and the status is null or Absent; shiftRows
  // relies on both. The hours are turned into minutes for duration, so 8 hours are passed as 480.
  return {
    user_id: person.id,
    applicable_type_config_id: shift.id,
    applicable_type_configuration: shift.configuration,
    actual_date: day,
    actual_work_timing_id: timing.id,
    work_timing_name: timing.name,
    show_in_out: offer,
    sign_in_out_status: record?.status ?? (isMissed ? 'Absent' : null),
    // Only a shift without a record can be signed in to.
    sign_in_id: offer === 'sign_in' ? undefined : record?.id,
    sign_in_time: record?.in?.at,
    sign_out_time: record?.out?.at,
    sign_in_start_time: from,
    sign_in_end_time: until,
    consider_permissibility_hours: opens !== from,
    sign_in_permissibility: opens,
    expected_work_hours: duration(hours * 60),
    work_day_hours: record?.out && duration(minutesOf(company, [record])),
    from_home: flag(record?.isRemote),
    from_field: flag(record?.isInField),
    sign_in_location: signInPlace.place,
    sign_in_space: signInPlace.office,
    sign_in_lat: record?.in?.position?.lat,
    sign_in_lng: record?.in?.position?.lng,
    sign_out_location: signOutPlace.place,
    sign_out_space: signOutPlace.office,
    sign_out_lat: record?.out?.position?.lat,
    sign_out_lng: record?.out?.position?.lng,
    end_of_day: at(day, '23:59:59'),
  } satisfies Answer<'WorkIngSignInOutDetails'>;
}

/**
 * One row for each shift of a day, and for each timing where the employee may choose. On a day of rest its reason comes first,
 * and then what may be worked all the same.
 */
export function shiftRows(
  company: Company,
  person: Person,
  day: string,
): Partial<ReturnType<typeof shiftRow>>[] {
  const rows = slotsOn(company, person, day).map((slot) => shiftRow(company, person, day, slot));
  const rest = reasonOfRest(company, person, day);
  // One sign-in on the day is enough to drop the reason for rest and show every row as it is,
  // since the day was worked after all.
  if (!rest || rows.some(({ sign_in_time }) => sign_in_time)) return rows;
  const free = { user_id: person.id, actual_date: day, show_in_out: 'hide', sign_in_out_status: rest };
  // Rows that already have a status are left out, so a day of rest does not also report absences.
  // Of two shifts, one Absent and one still without a status, only the second follows the row of
  // rest.
  return [free, ...rows.filter(({ sign_in_out_status }) => !sign_in_out_status)];
}

/** Signing in for oneself needs a right of its own. */
function signingPerson(context: Context, userId: string | null | undefined) {
  const person = attendingPerson(context, userId);
  // The comparison is by identity, so naming one's own id counts as acting for oneself as long as
  // both calls return the same object. The mutation for signing out comes through here as well and
  // needs the same right.
  if (person === caller(context) && !has(person, 'CAN_SIGN_IN')) throw missingRight();
  return person;
}

export const attendanceQueries: Queries = {
  getAvaliableWorktimingsToSignInOut(
    { user_id, date }: { user_id?: string | null; date?: string | null },
    context,
  ) {
    const person = attendingPerson(context, user_id);
    // An empty date is treated like a missing one, which is why this is not a test for null alone.
    return shiftRows(context.company, person, date || presentDay(context.company, person));
  },

  check_sign_in_out_status(_: never, context) {
    // This looks at the caller alone and at any open record, whatever day it belongs to, so a
    // shift that runs past midnight still shows the way out.
    const isSignedIn = openRecord(context.company, caller(context)) !== undefined;
    return isSignedIn ? { hide: 'sign_in', show: 'sign_out' } : { hide: 'sign_out', show: 'sign_in' };
  },

  get_sign_in_info(
    input: {
      user_id?: string | null;
      work_timing_id?: string | null;
      applicable_type_config_id?: string | null;
      date?: string | null;
      lat?: number | null;
      lng?: number | null;
    },
    context,
  ) {
    const { company } = context;
    const person = attendingPerson(context, input.user_id);
    // The day comes back together with the slot because the input may leave the date out; what
    // follows must use this day and not input.date.
    const { day, slot } = chosenSlot(company, person, {
      timingId: input.work_timing_id,
      shiftId: input.applicable_type_config_id,
      date: input.date,
    });
    if (!slot) return null;
    const { shift, timing } = slot;
    // Cutting the expected time to 16 characters keeps the date, the separator and hours and
    // minutes, and drops the seconds. A shift that names no workplaces lists every office as
    // allowed, by the rule of officesOf.
    return {
      from_home: mayBeRemote(company, person, shift, day),
      face_rekognition: timing.needsFace ?? false,
      home_face_rekognition: timing.needsFaceAtHome ?? false,
      apply_facial_challenge_to_sign_in: false,
      hasRelatedLeavesOrPermissions: requestsInTheWay(company, person, day, shift, timing.id).length > 0,
      allowedSpacesWithSubLocations: placeChoices(officesHere(company, shift, positionOf(input))),
      expected_sign_in_time: expectedStart(company, slot).slice(0, 16),
      allowed_locations: officesOf(company, shift.workplaceIds).map((office) =>
        officeAnswer(company, office),
      ),
    };
  },

  get_sign_out_info(
    input: { user_id?: string | null; sign_in_id?: string | null; lat?: number | null; lng?: number | null },
    context,
  ) {
    const { company } = context;
    const person = attendingPerson(context, input.user_id);
    const record = signInRecord(company, person, input.sign_in_id);
    const timing = timingOf(company, record);
    // Remote work has no place to choose, so the position is not even read for it.
    const offices = record.isRemote ? [] : officesHere(company, shiftOf(person, record), positionOf(input));
    // The timing may be missing, and then neither face check is asked for. If no shift is found,
    // the empty list of ids makes officesOf return every office.
    return {
      signInOut: signInOutAnswer(company, record),
      work_hours_exceeded: hasWorkedEnough(company, record),
      face_rekognition: timing?.needsFace ?? false,
      home_face_rekognition: timing?.needsFaceAtHome ?? false,
      allowedSpacesWithSubLocations: placeChoices(offices),
      expected_sign_out_time: expectedEnd(company, person, record).slice(0, 16),
      allowed_locations: officesOf(company, shiftOf(person, record)?.workplaceIds ?? []).map((office) =>
        officeAnswer(company, office),
      ),
    };
  },
};

function signAnswer(
  company: Company,
  outcome: Attendance | Workplace[],
  end: 'in' | 'out',
): Answer<'Sign_in_out'> {
  // A list means that nothing has been recorded yet: the position fits several places or needs a
  // choice, and the client has to ask again with one. Nobody is notified in that case.
  if (Array.isArray(outcome)) return { signInOrPlacesIfExists: choiceAnswer(outcome) };
  tellElsewhere(company, outcome, end);
  const answer = signInOutAnswer(company, outcome);
  // The record's fields are given twice, flat and nested under signInOrPlacesIfExists, so both
  // ways of reading the answer work.
  return { ...answer, signInOrPlacesIfExists: answer };
}

export const attendanceMutations: Mutations = {
  sign_in({ input }: { input: Input<'SignInInput'> }, context) {
    const person = signingPerson(context, input.user_id);
    return signAnswer(context.company, signIn(context.company, person, input), 'in');
  },

  sign_out({ input }: { input: Input<'SignOutInput'> }, context) {
    const person = signingPerson(context, input.user_id);
    return signAnswer(context.company, signOut(context.company, person, input), 'out');
  },
};

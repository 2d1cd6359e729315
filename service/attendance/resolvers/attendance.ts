import { at, duration } from '../../clock';
import type { Attendance, Company, Person, Shift, Workplace, WorkTiming } from '../../company';
import { type Context, caller } from '../../context';
import { missingRight } from '../../errors';
import { tellElsewhere } from '../../notifications/occasions';
import { officeAnswer } from '../../people/people';
import { attendingPerson, has } from '../../rights';
import type { Answer, Input, Mutations, Queries } from '../../types';
import {
  hasOnlyPunched,
  minutesWorked,
  openRecord,
  presentDay,
  reasonOfRest,
  recordsOf,
  requestsInTheWay,
  shiftsShownOn,
  timingOn,
  windowOf,
} from '../day';
import { expectedEnd, expectedStart } from '../onBehalf';
import { officesOf } from '../places';
import {
  chosenShift,
  hasWorkedEnough,
  mayBeRemote,
  shiftOf,
  signIn,
  signInRecord,
  signOut,
  timingOf,
} from '../shifts';
import { officesHere, positionOf } from '../stamp';
import { choiceAnswer, flag, placeChoices, placeNames, signInOutAnswer } from './records';

/** What a shift offers its employee now. */
function offerOf(record: Attendance | undefined, isOpenToSignIn: boolean) {
  if (record) return record.in && !record.out ? 'sign_out' : 'hide';
  return isOpenToSignIn ? 'sign_in' : 'hide';
}

function shiftRow(
  company: Company,
  person: Person,
  shift: Shift,
  timing: WorkTiming,
  day: string,
  record?: Attendance,
) {
  const { from, until, earliest } = windowOf(timing, day);
  const isPast = company.now() > until;
  const isMissed = isPast && !hasOnlyPunched(company, person, day);
  const signInPlace = placeNames(company, record?.in);
  const signOutPlace = placeNames(company, record?.out);
  return {
    user_id: person.id,
    applicable_type_config_id: shift.id,
    applicable_type_configuration: shift.configuration,
    actual_date: day,
    actual_work_timing_id: timing.id,
    work_timing_name: timing.name,
    show_in_out: offerOf(record, day <= company.today() && !isPast),
    sign_in_out_status: record?.status ?? (isMissed ? 'Absent' : null),
    sign_in_id: record?.id,
    sign_in_time: record?.in?.at,
    sign_out_time: record?.out?.at,
    sign_in_start_time: from,
    sign_in_end_time: until,
    consider_permissibility_hours: earliest !== undefined,
    sign_in_permissibility: earliest,
    expected_work_hours: duration(timing.hours * 60),
    work_day_hours: record?.out && duration(minutesWorked(record, record.out.at)),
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
  const rows = shiftsShownOn(company, person, day).flatMap((shift) => {
    const records = recordsOf(company, person, day).filter(({ shiftId }) => shiftId === shift.id);
    // What has no end yet can still be ended.
    const record = records.find((one) => one.in && !one.out) ?? records[0];
    return company.timings
      .filter(({ id }) => (record ? id === record.timingId : shift.timingIds.includes(id)))
      .map((timing) => shiftRow(company, person, shift, timingOn(company, person, timing, day), day, record));
  });
  const rest = reasonOfRest(company, person, day);
  if (!rest || rows.some(({ sign_in_time }) => sign_in_time)) return rows;
  const free = { user_id: person.id, actual_date: day, show_in_out: 'hide', sign_in_out_status: rest };
  return [free, ...rows.filter(({ sign_in_out_status }) => !sign_in_out_status)];
}

/** Signing in for oneself needs a right of its own. */
function signingPerson(context: Context, userId: string | null | undefined) {
  const person = attendingPerson(context, userId);
  if (person === caller(context) && !has(person, 'CAN_SIGN_IN')) throw missingRight();
  return person;
}

export const attendanceQueries: Queries = {
  getAvaliableWorktimingsToSignInOut(
    { user_id, date }: { user_id?: string | null; date?: string | null },
    context,
  ) {
    const person = attendingPerson(context, user_id);
    return shiftRows(context.company, person, date || presentDay(context.company, person));
  },

  check_sign_in_out_status(_: never, context) {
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
    const { day, shift, timing } = chosenShift(company, person, {
      timingId: input.work_timing_id,
      shiftId: input.applicable_type_config_id,
      date: input.date,
    });
    if (!shift || !timing) return null;
    return {
      from_home: mayBeRemote(shift, day),
      face_rekognition: timing.needsFace ?? false,
      home_face_rekognition: timing.needsFaceAtHome ?? false,
      apply_facial_challenge_to_sign_in: false,
      hasRelatedLeavesOrPermissions: requestsInTheWay(company, person, day, shift, timing.id).length > 0,
      allowedSpacesWithSubLocations: placeChoices(officesHere(company, shift, positionOf(input))),
      expected_sign_in_time: expectedStart(company, timing, day).slice(0, 16),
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
    const offices = record.isRemote ? [] : officesHere(company, shiftOf(person, record), positionOf(input));
    return {
      signInOut: signInOutAnswer(company, record),
      work_hours_exceeded: hasWorkedEnough(company, record),
      face_rekognition: timing?.needsFace ?? false,
      home_face_rekognition: timing?.needsFaceAtHome ?? false,
      allowedSpacesWithSubLocations: placeChoices(offices),
      expected_sign_out_time: expectedEnd(company, record).slice(0, 16),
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
  if (Array.isArray(outcome)) return { signInOrPlacesIfExists: choiceAnswer(outcome) };
  tellElsewhere(company, outcome, end);
  const answer = signInOutAnswer(company, outcome);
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

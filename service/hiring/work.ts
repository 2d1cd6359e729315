/*
 * Works out the rules, shifts and days off of a new employee from what the form sent. Flexible
 * hours, a work group and an attendance profile each have their own way to a Work record, and the
 * last function chooses between them. Ids for new records are drawn from the company along the
 * way, but nothing is added to its lists here; the caller gets the result to use.
 */
import { withoutGaps } from '@/foundation/withoutGaps';
import { type Company, makeProfile, type Person, type QuestionForm } from '../company';
import type { Input } from '../types';
import { offersOf } from './offers';
import type { Sent } from './sent';

/** When, where and by which rules somebody works. */
export type Work = Pick<Person, 'profile' | 'shifts' | 'daysOff'>;

/**
 * The Set removes repeats by object identity, not by id: a form shared by ten profiles appears
 * once, but two separate objects with the same id would both stay.
 */
export const questionForms = ({ people }: Company): QuestionForm[] => [
  ...new Set(people.flatMap(({ profile }) => withoutGaps([profile.checkInForm, profile.checkOutForm]))),
];

/** By the working days of a profile. */
function officeWork(company: Company, input: Input<'UserInput'>): Work | undefined {
  const id = input.attendanceType?.attendanceProfileId;
  const profile = offersOf(company).profiles.find(({ rules }) => rules.id === id);
  // Leaves before an id is drawn for the shift, so an unknown choice uses none up.
  if (!profile) return undefined;
  const shift = {
    id: company.nextId(),
    configuration: 'AttendanceProfileWorkTiming',
    timingIds: profile.timingIds,
    workplaceIds: withoutGaps([input.office_id]),
  };
  // The days the profile doesn't name: workdays 0 to 4 give days off 5 and 6.
  const daysOff = [0, 1, 2, 3, 4, 5, 6].filter((weekday) => !profile.workdays.includes(weekday));
  // The profile's rules are handed over as they are, not copied, so employees hired on the same
  // profile share one object.
  return { profile: profile.rules, shifts: [shift], daysOff };
}

/** By the timings and workplaces of a work group. */
function groupWork(company: Company, { attendanceType: type }: Input<'UserInput'>): Work | undefined {
  const group = company.workGroups.find(({ id }) => id === type?.workGroupId);
  if (!group) return undefined;
  // Forms are sought among those that present employees use; an id that none of them has gives
  // undefined, and the profile is made without that form.
  const form = (id: string | null | undefined) => questionForms(company).find((known) => known.id === id);
  const checkIns = type?.checkin_setting;
  // Unlike officeWork, this makes a separate profile with an id of its own, since the check-in
  // choices are made for this one employee.
  const profile = makeProfile({
    id: company.nextId(),
    name: group.name,
    allowsCheckIns: type?.allowMultipleCheckIns ?? false,
    checkInForm: form(type?.checkInFormId),
    checkOutForm: form(type?.checkOutFormId),
    checkInFaces: checkIns
      ? {
          id: company.nextId(),
          in: checkIns.face_recognition_check_in ?? false,
          out: checkIns.face_recognition_check_out ?? false,
        }
      : undefined,
  });
  // Half timings of the group are left out, and so are ids that the company has no timing for.
  const isWhole = (id: string) => company.timings.some((timing) => timing.id === id && !timing.isHalf);
  const shift = {
    id: company.nextId(),
    configuration: 'ScheduleDetailEmployee',
    timingIds: group.timingIds.filter(isWhole),
    workplaceIds: group.workplaceIds,
  };
  // A group names no working days, so the days off are the company's weekend.
  return { profile, shifts: [shift], daysOff: offersOf(company).weekend };
}

/** Without a group, by the company's first template. */
function flexibleWork(company: Company, input: Input<'FlexUserInput'>): Work {
  const { flexGroups, weekend } = offersOf(company);
  // An unknown or missing group is no error here: the timing falls back to the first template, and
  // the workplace comes from the chosen office either way.
  const group = flexGroups.find(({ id }) => id === input.attendanceType?.flex_work_group_id);
  const shift = {
    id: company.nextId(),
    configuration: 'FlexScheduleDetailEmployee',
    timingIds: withoutGaps([group?.templateId ?? company.templates[0]?.id]),
    workplaceIds: withoutGaps([input.office_id]),
  };
  return {
    profile: makeProfile({ id: company.nextId(), name: 'Flexible hours' }),
    shifts: [shift],
    daysOff: weekend,
  };
}

/** Nothing where neither a profile nor a group was chosen that there is. */
export function workOf(company: Company, { isFlexible, input }: Sent) {
  // Has to come first: it also tells TypeScript which kind of input is left for the line below.
  // This way always gives a result, while the other two may give undefined.
  if (isFlexible) return flexibleWork(company, input);
  // Any type other than 'shifts', even a missing one, is looked up as an attendance profile.
  return input.attendanceType?.type === 'shifts' ? groupWork(company, input) : officeWork(company, input);
}

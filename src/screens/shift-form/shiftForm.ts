/*
 * Holds the data of the shift form and the plain functions that lead it from one state to the
 * next. A form can start as `emptyShift` or from a request through `shiftOfRequest`; `changed`
 * applies edits, and `withKnownTimings` or `withUnknownTimings` follows the outcome of fetching
 * the timings of the day. `missingIn` tells what still has to be filled in. The functions that
 * alter a form return a new one and leave the old as it was, so the caller has to keep the result.
 */
import { dayOf } from '@/api/filedRequest';
import type { RequestRecord } from '@/api/records';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import {
  type AlternativeWorkTimingRow,
  alikeAt,
  emptyLists,
  heldPlaces,
  isFaulty,
  type Menu,
  offeredAlternatives,
  offeredIn,
  readPlaces,
  type SignPlaces,
  serializeFetchedAlternativeWorkTimings,
  withOfferedLocation,
} from '@/screens/places';

/** What else may be allowed at the default office. */
export const officeSwitches = {
  signIn: [
    { field: 'sign_in_from_office_ips', title: textKey('Allow Sign In From Office IP Address') },
    {
      field: 'allow_sign_in_outside_specified_locations',
      title: textKey('Allow Sign In Outside Specified Locations'),
    },
    {
      field: 'allow_locations_custom_override',
      title: textKey('Allow Custom Locations In Employee Profile'),
    },
  ],
  signOut: [
    { field: 'sign_out_from_office_ips', title: textKey('Allow Sign Out From Office IP Address') },
    {
      field: 'allow_sign_out_outside_specified_locations',
      title: textKey('Allow Sign Out Outside Specified Locations'),
    },
    {
      field: 'sign_out_locations_custom_override',
      title: textKey('Allow Custom Locations In Employee Profile'),
    },
  ],
} as const;

/**
 * Derived from the lists above: a field added there becomes a boolean of ShiftForm, and the
 * compiler then asks for its start value in `emptyShift`.
 */
type OfficeSwitch = (typeof officeSwitches)[keyof typeof officeSwitches][number]['field'];

/**
 * The places are declared with optional fields elsewhere; `Required` makes a form carry each of
 * them.
 */
export interface ShiftForm extends Required<SignPlaces>, Record<OfficeSwitch, boolean> {
  /** "YYYY-MM-DD" */
  date: string | null;
  employee_id: string | null;
  /** On flexible hours the template of the day. */
  normal_work_timing_id: string | null;
  /**
   * Starts at 1 and is overwritten by the weight of a timing when one is chosen.
   */
  weight: number;
  /**
   * Stays as it is when the form turns to flexible hours, so whether halves are needed has to be
   * asked through `hasHalves`.
   */
  allow_half_day: boolean;
  first_half_work_timing_id: string | null;
  second_half_work_timing_id: string | null;
  cost_center_id: string | null;
  linkWithPreviousShifts: boolean;
  /**
   * The rows survive a switch to flexible hours, but `missingIn` checks them on fixed hours only.
   */
  alternativeWorkTimings: AlternativeWorkTimingRow[];
  isFlex: boolean;
  /** What was chosen for another day, as long as nobody knows the timings of this one. */
  formerTiming: string | null;
  // Of a request that is decided on
  isRejected: boolean;
  /**
   * Sent beside the input when the request is accepted.
   */
  files: AttachmentItem[];
}

/**
 * Forms that spread this share its arrays, so a list has to be replaced, not changed in place.
 */
export const emptyShift: ShiftForm = {
  date: null,
  employee_id: null,
  normal_work_timing_id: null,
  weight: 1,
  allow_half_day: false,
  first_half_work_timing_id: null,
  second_half_work_timing_id: null,
  ...alikeAt(DEFAULT_OFFICE),
  space_id: null,
  cost_center_id: null,
  linkWithPreviousShifts: false,
  sign_in_from_office_ips: false,
  sign_out_from_office_ips: false,
  allow_sign_in_outside_specified_locations: false,
  allow_sign_out_outside_specified_locations: false,
  allow_locations_custom_override: false,
  sign_out_locations_custom_override: false,
  alternativeWorkTimings: [],
  isFlex: false,
  formerTiming: null,
  isRejected: false,
  files: [],
};

/**
 * Not every kind of request carries places. Without the key nothing is returned, and the start
 * values of `emptyShift` stand.
 */
function wishedPlaces(info: RequestRecord['add_info']) {
  if (!info || !('workplace_setting' in info)) return {};
  return { ...readPlaces(info, DEFAULT_OFFICE), cost_center_id: info.cost_center_id };
}

/**
 * Goes by a key of its own, as a request may tell its places but no switches. A switch that is
 * null becomes false, while the halves keep their null.
 */
function wishedHalvesAndSwitches(info: RequestRecord['add_info']) {
  if (!info || !('sign_in_from_office_ips' in info)) return {};
  return {
    first_half_work_timing_id: info.first_half_work_timing_id,
    second_half_work_timing_id: info.second_half_work_timing_id,
    sign_in_from_office_ips: Boolean(info.sign_in_from_office_ips),
    sign_out_from_office_ips: Boolean(info.sign_out_from_office_ips),
    allow_sign_in_outside_specified_locations: Boolean(info.allow_sign_in_outside_specified_locations),
    allow_sign_out_outside_specified_locations: Boolean(info.allow_sign_out_outside_specified_locations),
    allow_locations_custom_override: Boolean(info.allow_locations_custom_override),
    sign_out_locations_custom_override: Boolean(info.sign_out_locations_custom_override),
  };
}

/** The shift that a request asks for. */
export function shiftOfRequest(request: RequestRecord): ShiftForm {
  const { add_info, employee } = request;
  const places = wishedPlaces(add_info);
  // Later spreads win: the wishes of the request replace the start values, and the date and
  // employee come last. The location is checked on the merged form, because whether it is offered
  // depends on the setting for signing in and the picked workplaces.
  const wished = withOfferedLocation({
    ...emptyShift,
    ...places,
    ...wishedHalvesAndSwitches(add_info),
    date: dayOf(request) ?? null,
    employee_id: employee?.user?.id ?? null,
  });
  // A flexible request names a template instead of a timing. Its alternatives stay the empty list
  // of `emptyShift`.
  if (request.__typename === 'FlexRequest') {
    return { ...wished, isFlex: true, normal_work_timing_id: request.workDayTemplate?.id ?? null };
  }
  // The places of the request are passed along so that a stored alternative with the same settings
  // is marked as following the shift, instead of getting places of its own. Without alternatives
  // the form gets an empty list.
  const alternatives = request.assignmentTemplate?.alternativeWorkTimings;
  return {
    ...wished,
    normal_work_timing_id: request.workTimingId?.id ?? null,
    alternativeWorkTimings: serializeFetchedAlternativeWorkTimings(alternatives, heldPlaces(places)) ?? [],
  };
}

/**
 * An empty array is truthy, so without the second test a list of no workplaces would pass as
 * filled in.
 */
const isEmpty = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

/** Half of the day can be a leave, by timings of its own. */
export const hasHalves = ({ allow_half_day, isFlex }: ShiftForm) => allow_half_day && !isFlex;

/** The fields that still have to be filled in. For a no there are none. */
export function missingIn(form: ShiftForm) {
  if (form.isRejected) return [];
  const lists = emptyLists(form);
  // Pairs of a field and whether this form needs it. With `allow_half_day` on and no halves
  // chosen, a fixed shift lacks both halves, while the same form on flexible hours lacks neither.
  const needed: [field: keyof ShiftForm, isNeeded: boolean][] = [
    ['date', true],
    ['employee_id', true],
    ['normal_work_timing_id', true],
    ['first_half_work_timing_id', hasHalves(form)],
    ['second_half_work_timing_id', hasHalves(form)],
    ['signInSpecificWorkPlaces', lists.includes('signInSpecificWorkPlaces')],
    ['signOutSpecificWorkPlaces', lists.includes('signOutSpecificWorkPlaces')],
    ['space_id', form.employeeCanSignInFrom !== DEFAULT_OFFICE],
  ];
  const missing = needed.flatMap(([field, isNeeded]) => (isNeeded && isEmpty(form[field]) ? [field] : []));
  // Having no alternatives is fine, so emptiness isn't the test here: a single row without a
  // timing or with an unreadable weight makes the field count as missing.
  const hasFaulty = !form.isFlex && form.alternativeWorkTimings.some((row) => isFaulty(row, true));
  return hasFaulty ? [...missing, 'alternativeWorkTimings' as const] : missing;
}

/** The timings of the day could not be fetched. */
export const withUnknownTimings = (form: ShiftForm): ShiftForm => ({
  ...form,
  normal_work_timing_id: null,
  formerTiming: form.normal_work_timing_id ?? form.formerTiming,
});

/** Timings come and go: what isn't offered on the day can't be chosen any more. */
export function withKnownTimings(form: ShiftForm, timings: Menu, halves: Menu): ShiftForm {
  // The present choice goes first, then the one put aside. If '5' was chosen and the fetch failed,
  // the id is null and `formerTiming` is '5', also after further failures; once a day offers '5'
  // it is chosen again, otherwise the id stays null. `formerTiming` is cleared either way, so an
  // old choice can't return on a later day. A missing menu offers nothing and clears the choices
  // too.
  return {
    ...form,
    normal_work_timing_id: offeredIn(timings, form.normal_work_timing_id ?? form.formerTiming),
    formerTiming: null,
    first_half_work_timing_id: offeredIn(halves, form.first_half_work_timing_id),
    second_half_work_timing_id: offeredIn(halves, form.second_half_work_timing_id),
    alternativeWorkTimings: offeredAlternatives(form.alternativeWorkTimings, timings, halves),
  };
}

/** The form after a change, with a default location that is offered. */
export const changed = (form: ShiftForm, changes: Partial<ShiftForm>): ShiftForm =>
  withOfferedLocation({ ...form, ...changes });

/** Timings and employees of one kind of hours mean nothing to the other. */
export const ofOtherKind = (form: ShiftForm): ShiftForm => ({
  ...form,
  isFlex: !form.isFlex,
  normal_work_timing_id: null,
  formerTiming: null,
  first_half_work_timing_id: null,
  second_half_work_timing_id: null,
  weight: emptyShift.weight,
  employee_id: null,
});

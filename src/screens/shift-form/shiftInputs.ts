/*
 * Pure functions that turn the form's values into what is sent for four cases: a shift planned or
 * accepted, each either fixed or flexible. Small helpers build the shared parts (places, halves,
 * assignment, switches), and each export spreads the ones its case needs, so a key written later
 * wins over the same key from an earlier spread. Ids are text in the form and become numbers here,
 * while an empty one becomes null.
 */
import { DEFAULT_OFFICE } from '@/foundation/constants';
import {
  sentLocation,
  sentPlaces,
  serializeUpsertAlternativeWorkTimings,
  withFlexibleNames,
  withNumbers,
} from '@/screens/places';
import type { ShiftForm } from './shiftForm';

// What the service takes of the form. Ids go out as numbers.

const number = (id: string | null) => (id ? Number(id) : null);

/**
 * space_id stands after the spread so that it replaces whatever withNumbers may leave under that
 * key.
 */
const placesOf = (form: ShiftForm) => ({ ...withNumbers(sentPlaces(form)), space_id: sentLocation(form) });

/**
 * The form can still hold half ids after half days were switched off, so the switch decides and
 * not the ids: '7' goes out as 7 with allow_half_day on and as null with it off.
 */
const halvesOf = ({ allow_half_day, ...form }: ShiftForm) => ({
  first_half_work_timing_id: allow_half_day ? number(form.first_half_work_timing_id) : null,
  second_half_work_timing_id: allow_half_day ? number(form.second_half_work_timing_id) : null,
});

/** The fixed shift and its alternatives, for planning and accepting alike. */
function fixedShift(form: ShiftForm) {
  // Kept in a variable because the alternatives are serialized against the same converted places
  // that the shift itself gets.
  const places = placesOf(form);
  return {
    ...places,
    ...halvesOf(form),
    alternative_workTimings: serializeUpsertAlternativeWorkTimings(form.alternativeWorkTimings, places),
    cost_center_id: form.cost_center_id,
  };
}

export interface Planned {
  /** Takes the place of the day's shift; otherwise it comes on top. */
  isChangeShift: boolean;
  /**
   * Ends up only in the assignment's name; whom the shift applies to is settled by the form's
   * employee_id.
   */
  employeeName: string;
}

/** A shift is planned as an assignment of one employee for one day. */
const assignmentOf = (form: ShiftForm, { isChangeShift, employeeName }: Planned) => ({
  id: null,
  name: `${isChangeShift ? 'change' : 'additional'} shift - ${form.date} - ${employeeName}`,
  from: form.date,
  to: form.date,
  apply_on: 'employee',
  applicable_on_ids: form.employee_id ? [Number(form.employee_id)] : [],
  treat_as_normal: true,
  weight: form.weight,
  change_shift: true,
});

/**
 * The retain flag is the opposite of isChangeShift, as a number: a shift that replaces the day's
 * gives 0, an additional one gives 1. change_shift stays true for both.
 */
export const plannedShift = (form: ShiftForm, planned: Planned) => ({
  ...assignmentOf(form, planned),
  ...fixedShift(form),
  normal_work_timing_id: number(form.normal_work_timing_id),
  retain_default_work_timing: planned.isChangeShift ? 0 : 1,
});

/**
 * normal_work_timing_id holds a template's id when the form is flexible, hence the other key here.
 * Halves are left out and the alternatives are sent empty, whatever the form still holds.
 */
export const plannedFlexShift = (form: ShiftForm, planned: Planned) => ({
  ...assignmentOf(form, planned),
  ...withFlexibleNames(placesOf(form)),
  alternative_workTimings: [],
  cost_center_id: form.cost_center_id,
  flex_work_day_template_id: number(form.normal_work_timing_id),
  retain_work_day_template: planned.isChangeShift ? 0 : 1,
  link_with_prev: form.linkWithPreviousShifts,
});

/** What is allowed at the default office counts only where that is the place. */
function switchesOf(form: ShiftForm) {
  const signsInThere = form.employeeCanSignInFrom === DEFAULT_OFFICE;
  // When signing out follows signing in, this is false even if both happen at the default office,
  // so the three sign-out switches go out as false whatever the form says.
  const signsOutThere = !form.applySignInFromAsSignOutFrom && form.employeeCanSignOutFrom === DEFAULT_OFFICE;
  return {
    sign_in_from_office_ips: signsInThere && form.sign_in_from_office_ips,
    allow_sign_in_outside_specified_locations: signsInThere && form.allow_sign_in_outside_specified_locations,
    allow_locations_custom_override: signsInThere && form.allow_locations_custom_override,
    sign_out_from_office_ips: signsOutThere && form.sign_out_from_office_ips,
    allow_sign_out_outside_specified_locations:
      signsOutThere && form.allow_sign_out_outside_specified_locations,
    sign_out_locations_custom_override: signsOutThere && form.sign_out_locations_custom_override,
  };
}

/**
 * The id is passed on as it came, unlike the others. The timing goes under workTimeId, and the
 * sign-in and sign-out switches are sent here but not when planning.
 */
export const acceptedShift = (id: string | null, form: ShiftForm) => ({
  id,
  ...fixedShift(form),
  ...switchesOf(form),
  workTimeId: number(form.normal_work_timing_id),
});

export const acceptedFlexShift = (id: string | null, form: ShiftForm) => ({
  id,
  ...placesOf(form),
  WorkDayTemplateId: number(form.normal_work_timing_id),
  link_with_prev: form.linkWithPreviousShifts,
  cost_center_id: form.cost_center_id,
});

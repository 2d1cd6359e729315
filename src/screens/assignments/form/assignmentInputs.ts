/*
 * Turns the filled-in assignment form into the input of one of two mutations, for fixed or for
 * flexible hours. Both serializers first clear what a free day doesn't show, then build the part
 * that every type of assignment shares. Days off and holidays return before anything about work is
 * added, normal days return next, and only exceptional shifts go on to compensation and absence.
 * Values are converted but not checked here; faultsOf looks for missing and malformed ones on the
 * form itself.
 */
import dayjs from 'dayjs';
import type { UPSERT_ASSIGNMENT, UPSERT_FLEX_ASSIGNMNET } from '@/api/documents/schedules';
import type { VariablesOf } from '@/api/graphql';
import { numberIn } from '@/foundation/amounts';
import {
  sentLocation,
  sentPlaces,
  serializeUpsertAlternativeWorkTimings,
  withFlexibleNames,
} from '@/screens/places';
import type { AssignmentFormState } from './assignmentForm';

/** A shift of the day that a day off makes up for. */
export interface Requestable {
  id: string | null;
  /**
   * For display only: the serializers send the id and the type name.
   */
  name: string | null | undefined;
  /**
   * Sent beside the id, as the shifts of a day can be of several types.
   */
  typename: string;
}

/** The form with the chosen shift itself in place of its id. */
export interface SentAssignment extends Omit<AssignmentFormState, 'inLieuOfWorkdayRequestable'> {
  inLieuOfWorkdayRequestable: Requestable | null;
}

/**
 * Taken from the mutation itself, so a change of its variables shows up as a type error in the
 * serializer.
 */
type FixedInput = NonNullable<VariablesOf<typeof UPSERT_ASSIGNMENT>['input']>;
type FlexInput = NonNullable<VariablesOf<typeof UPSERT_FLEX_ASSIGNMNET>['input']>;

// Fixed and flexible assignments are of two types at the service, with names and formats of their own. So each has a function
// of its own, however alike they look.

const numberOf = (id: string | null) => (id === null ? null : Number(id));
const flag = (value: boolean) => (value ? 1 : 0);
/**
 * Null where the text holds no number, which lets a caller put in a value of its own, as the
 * weight does with 1.
 */
const decimal = (text: string | null) => numberIn(text) ?? null;
/**
 * Without the check, a missing date would be sent as the text "Invalid Date". With "DD-MM-YYYY",
 * 2024-03-13 becomes 13-03-2024.
 */
const day = (date: string | null, format = 'YYYY-MM-DD') => (date ? dayjs(date).format(format) : null);

/**
 * Number reads only its first argument, so the index that map passes along does no harm.
 */
const numbers = (ids: readonly string[]) => ids.map(Number);

/**
 * Gives one configuration or none. The work day to make up for is handled first, because it has no
 * amount and would be dropped by the check on compensationDays.
 */
function fixedCompensation(form: SentAssignment): FixedInput['assignment_compensation_configurations'] {
  const { employeeCompensationType: type, inLieuOfWorkdayRequestable: requestable } = form;
  if (type === 'request') {
    return [
      {
        type,
        request: {
          date: day(form.inLieuOfWorkdayDate, 'DD-MM-YYYY'),
          requestable: { requestableId: requestable?.id, requestableType: requestable?.typename },
        },
      },
    ];
  }
  if (!type || !form.compensationDays) return [];
  // The form may still hold a factor or a payment date from an earlier choice, so both are sent as
  // null for days of leave.
  const isBonus = type === 'bonus';
  return [
    {
      type,
      payment_factor_id: isBonus ? form.payment_factor_id : null,
      quantity: decimal(form.compensationDays),
      month_year_payroll: isBonus ? day(form.payable_at) : null,
    },
  ];
}

/**
 * Only a normal work day leaves the choice to the form. The keys are the assignment types, so a
 * new type needs an entry here.
 */
const retention = {
  NORMAL_WORK_DAY: ({ retainDefaultShifts }: SentAssignment) => flag(retainDefaultShifts),
  EXCEPTIONAL_SHIFT: () => 1,
  DAY_OFF: () => 0,
  HOLIDAY: () => 0,
};

/** What was chosen for a working day means nothing on a free one. */
const asShown = (form: SentAssignment): SentAssignment =>
  form.assignmentType === 'DAY_OFF' || form.assignmentType === 'HOLIDAY'
    ? { ...form, space_id: null, alternativeWorkTimings: [], costCenter: null }
    : form;

/** An assignment for employees on fixed work timings. */
export function serializeAssignmentFormData(entered: SentAssignment): FixedInput {
  // Has to come first: places, location, alternatives and cost center are all read from the
  // result, and a space picked earlier would otherwise be sent with a day off.
  const form = asShown(entered);
  const places = sentPlaces(form);
  // The space counts only with a sign-in setting that uses it. With "DEFAULT" space 4 is sent as
  // it is, while with the initial setting a leftover 3 becomes null.
  const space_id = sentLocation(form);
  const isNormal = form.assignmentType === 'NORMAL_WORK_DAY';
  const shared = {
    alternative_workTimings: serializeUpsertAlternativeWorkTimings(
      form.alternativeWorkTimings,
      { ...places, space_id },
      { treat_as_normal: isNormal },
    ),
    id: form.id,
    name: form.name,
    space_id,
    from: day(form.from),
    to: day(form.to),
    apply_on: form.applyOn,
    applicable_on_ids: numbers(form.applicableIds),
    assignment_employee_excludes: numbers(form.excludedEmployees),
    retain_default_work_timing: retention[form.assignmentType](form),
    cost_center_id: form.costCenter?.id,
  };
  if (form.assignmentType === 'DAY_OFF') return { ...shared, treat_as_normal: true };
  if (form.assignmentType === 'HOLIDAY') return { ...shared, treat_as_normal: true, is_holiday: true };

  // Half timings stay in the form when half days are switched off again, so they are held back
  // here.
  const hasHalves = isNormal && form.allowEmployeesToRequestHalfDays;
  const work = {
    ...shared,
    ...places,
    normal_work_timing_id: numberOf(form.normalWorkTiming),
    first_half_work_timing_id: hasHalves ? numberOf(form.firstHalfWorkTiming) : null,
    second_half_work_timing_id: hasHalves ? numberOf(form.secondHalfWorkTiming) : null,
    treat_as_normal: isNormal,
  };
  // An empty weight counts as a full 1.
  if (isNormal) return { ...work, weight: decimal(form.weight) ?? 1 };
  return {
    ...work,
    weight: 0,
    allow_permission: form.allowPermissions,
    allow_overtime: form.allowOvertime,
    allow_home: form.allowHome,
    assignment_compensation_configurations: fixedCompensation(form),
    assignment_absence_action: { penalise: form.penalize, compensate: !form.dontApplyCompensation },
  };
}

/**
 * Same cases as for fixed hours, but the shift goes under "clockable" and the payment date has
 * another format.
 */
function flexCompensation(form: SentAssignment): FlexInput['flex_assignment_compensation_configurations'] {
  const { employeeCompensationType: type, inLieuOfWorkdayRequestable: clockable } = form;
  if (!type) return [];
  if (type === 'request') {
    return [
      {
        type,
        request: {
          date: day(form.inLieuOfWorkdayDate, 'DD-MM-YYYY'),
          clockable: { clockableId: clockable?.id, clockableType: clockable?.typename },
        },
      },
    ];
  }
  const quantity = decimal(form.compensationDays);
  if (type === 'leaves') return [{ type, quantity, month_year_payroll: null }];
  // Only a bonus gets this far. 2024-04-01 is sent as 01-04-2024, where fixed hours keep the year
  // first.
  const payableAt = day(form.payable_at, 'DD-MM-YYYY');
  return [{ type, payment_factor_id: form.payment_factor_id, quantity, month_year_payroll: payableAt }];
}

/** An assignment for employees on flexible hours. */
export function serializeUpsertingFlexAssignment(entered: SentAssignment): FlexInput {
  const form = asShown(entered);
  // The space is sent as the form holds it, without sentLocation, and the weight is 0 for every
  // type of assignment.
  const shared = {
    id: form.id,
    name: form.name,
    space_id: form.space_id,
    weight: 0,
    from: day(form.from),
    to: day(form.to),
    apply_on: form.applyOn,
    applicable_on_ids: numbers(form.applicableIds),
    assignment_flex_employee_excludes: numbers(form.excludedEmployees),
  };
  // For free days only. Working days start from the shared part again and set both fields by their
  // type.
  const rest = { ...shared, retain_work_day_template: 0, treat_as_normal: true };
  if (form.assignmentType === 'DAY_OFF') return rest;
  if (form.assignmentType === 'HOLIDAY') return { ...rest, is_holiday: true };

  const isNormal = form.assignmentType === 'NORMAL_WORK_DAY';
  // The form's timing is the id of a day template here. With sendsAll, chosen workplaces are sent
  // even if the setting doesn't use them, and withFlexibleNames then gives the keys the spelling
  // of this input.
  const work = {
    ...shared,
    flex_work_day_template_id: numberOf(form.normalWorkTiming),
    retain_work_day_template: isNormal ? flag(form.retainDefaultShifts) : 1,
    treat_as_normal: isNormal,
    ...withFlexibleNames(sentPlaces(form, { sendsAll: true })),
    link_with_prev: form.linkWithPreviousShifts,
    cost_center_id: form.costCenter?.id,
  };
  if (isNormal) return work;
  return {
    ...work,
    allow_overtime: form.allowOvertime,
    allow_home: form.allowHome,
    flex_assignment_compensation_configurations: flexCompensation(form),
    flex_assignment_absence_action: { penalise: form.penalize, compensate: !form.dontApplyCompensation },
  };
}

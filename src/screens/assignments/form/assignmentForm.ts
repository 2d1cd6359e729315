import { amountFault } from '@/components/form/amountFault';
import { isNoNumber, NO_NUMBER } from '@/foundation/amounts';
import { assignmentTypesConstants, type BonusTypes, DEFAULT_OFFICE } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import {
  type AlternativeWorkTimingRow,
  alikeAt,
  emptyLists,
  isFaulty,
  type Menu,
  offeredAlternatives,
  offeredIn,
  type SignPlaces,
} from '@/screens/places';

/** What employees get for an exceptional shift. */
export const employeeCompensationTypes = {
  AWARD_BONUS_DAYS: 'bonus',
  AWARD_ADDITIONAL_DAYS: 'leaves',
  IN_LIEU_OF_WORKDAY: 'request',
} as const;

export type ApplyOn = 'employee' | 'department' | 'office';
export type AssignmentType = keyof typeof assignmentTypesConstants;
type CompensationType = (typeof employeeCompensationTypes)[keyof typeof employeeCompensationTypes];

export interface AssignmentFormState extends Required<SignPlaces> {
  /** For employees on flexible hours. */
  isFlex: boolean;
  id: string | null;
  name: string | null;
  /** Days are "YYYY-MM-DD". */
  from: string | null;
  to: string | null;
  applyOn: ApplyOn;
  applicableIds: string[];
  excludeEmployees: boolean;
  excludedEmployees: string[];
  assignmentType: AssignmentType;
  /** The employees keep their usual shifts too. */
  retainDefaultShifts: boolean;
  /** A work timing, or the template of a day on flexible hours. */
  normalWorkTiming: string | null;
  weight: string;
  allowEmployeesToRequestHalfDays: boolean;
  firstHalfWorkTiming: string | null;
  secondHalfWorkTiming: string | null;
  compensateEmployees: boolean;
  employeeCompensationType: CompensationType | null;
  compensationDays: string | null;
  payment_factor_id: (typeof BonusTypes)[number]['id'] | null;
  payable_at: string | null;
  /** The work day that a day off makes up for, and the shift of it. */
  inLieuOfWorkdayDate: string | null;
  inLieuOfWorkdayRequestable: string | null;
  allowPermissions: boolean;
  allowOvertime: boolean;
  allowHome: boolean;
  penalize: boolean;
  dontApplyCompensation: boolean;
  costCenter: { id: string | null; name: string | null } | null;
  linkWithPreviousShifts: boolean;
  alternativeWorkTimings: AlternativeWorkTimingRow[];
}

export const emptyAssignment: AssignmentFormState = {
  isFlex: false,
  id: null,
  name: null,
  from: null,
  to: null,
  applyOn: 'employee',
  applicableIds: [],
  excludeEmployees: false,
  excludedEmployees: [],
  assignmentType: assignmentTypesConstants.NORMAL_WORK_DAY,
  retainDefaultShifts: false,
  normalWorkTiming: null,
  weight: '',
  allowEmployeesToRequestHalfDays: false,
  firstHalfWorkTiming: null,
  secondHalfWorkTiming: null,
  ...alikeAt(DEFAULT_OFFICE),
  space_id: null,
  compensateEmployees: false,
  employeeCompensationType: employeeCompensationTypes.AWARD_BONUS_DAYS,
  compensationDays: null,
  payment_factor_id: null,
  payable_at: null,
  inLieuOfWorkdayDate: null,
  inLieuOfWorkdayRequestable: null,
  allowPermissions: false,
  allowOvertime: false,
  allowHome: false,
  penalize: false,
  dontApplyCompensation: false,
  costCenter: null,
  linkWithPreviousShifts: false,
  alternativeWorkTimings: [],
};

const likeNew = <Field extends keyof AssignmentFormState>(...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, emptyAssignment[field]]));

/** Back to a bonus. An amount of something else is none of it. */
const usualCompensation = ({ employeeCompensationType: type, compensationDays }: AssignmentFormState) => ({
  ...likeNew('employeeCompensationType', 'inLieuOfWorkdayRequestable'),
  compensationDays: type === emptyAssignment.employeeCompensationType ? compensationDays : null,
});

/** The form after a change, with what depended on the changed fields put back. */
export function changed(
  form: AssignmentFormState,
  changes: Partial<AssignmentFormState>,
): AssignmentFormState {
  const next = { ...form, ...changes };
  if ('from' in changes) next.to = form.to ?? next.from;
  if ('applyOn' in changes) Object.assign(next, likeNew('applicableIds', 'excludeEmployees'));
  // Nobody stays excluded out of sight.
  if (['applyOn', 'applicableIds', 'excludeEmployees'].some((field) => field in changes)) {
    Object.assign(next, likeNew('excludedEmployees'));
  }
  if (['from', 'to', 'applyOn', 'applicableIds'].some((field) => field in changes)) {
    Object.assign(next, usualCompensation(form));
  }
  if ('employeeCompensationType' in changes) next.compensationDays = null;
  if ('inLieuOfWorkdayDate' in changes) next.inLieuOfWorkdayRequestable = null;
  return next;
}

/** Timings and employees of fixed hours mean nothing on flexible ones, and the other way round. */
export const ofOtherKind = (form: AssignmentFormState): AssignmentFormState => ({
  ...form,
  isFlex: !form.isFlex,
  ...likeNew('normalWorkTiming', 'weight', 'firstHalfWorkTiming', 'secondHalfWorkTiming'),
  ...likeNew('excludedEmployees'),
  ...usualCompensation(form),
  // Departments and offices have employees of both kinds.
  applicableIds: form.applyOn === 'employee' ? [] : form.applicableIds,
});

/** Timings come and go: what isn't offered on the first day can't stay chosen. */
export function withinMenus(form: AssignmentFormState, normal: Menu, half: Menu): AssignmentFormState {
  const normalWorkTiming = offeredIn(normal, form.normalWorkTiming);
  return {
    ...form,
    normalWorkTiming,
    weight: normalWorkTiming ? form.weight : '',
    firstHalfWorkTiming: offeredIn(half, form.firstHalfWorkTiming),
    secondHalfWorkTiming: offeredIn(half, form.secondHalfWorkTiming),
    alternativeWorkTimings: offeredAlternatives(form.alternativeWorkTimings, normal, half),
  };
}

/** A day off can make up for a work day of one employee, on one day. */
export const canBeInLieu = ({ from, to, applyOn, applicableIds }: AssignmentFormState) =>
  from !== null && from === to && applyOn === 'employee' && applicableIds.length === 1;

/** Which parts of the form there are. */
export function partsOf({ assignmentType, isFlex, ...form }: AssignmentFormState) {
  const isNormal = assignmentType === 'NORMAL_WORK_DAY';
  const isExceptional = assignmentType === 'EXCEPTIONAL_SHIFT';
  const isCompensated = isExceptional && form.compensateEmployees;
  return {
    hasWork: isNormal || isExceptional,
    hasWeight: isNormal && !isFlex,
    hasHalves: isNormal && !isFlex && form.allowEmployeesToRequestHalfDays,
    isNormal,
    isExceptional,
    isCompensated,
    isBonus: isCompensated && form.employeeCompensationType === employeeCompensationTypes.AWARD_BONUS_DAYS,
    isInLieu: isCompensated && form.employeeCompensationType === employeeCompensationTypes.IN_LIEU_OF_WORKDAY,
  };
}

const isEmpty = (value: unknown) => !value || (Array.isArray(value) && value.length === 0);

export type Faults = Partial<Record<keyof AssignmentFormState, string>>;

/** What keeps the form from being saved, by field: translation keys. Nothing that isn't shown has to be filled in. */
export function faultsOf(form: AssignmentFormState): Faults {
  const { hasWork, hasWeight, hasHalves, isNormal, isCompensated, isBonus, isInLieu } = partsOf(form);
  const lists = hasWork ? emptyLists(form) : [];
  const needed: [field: keyof AssignmentFormState, isNeeded: boolean][] = [
    ['name', true],
    ['from', true],
    ['to', true],
    ['applicableIds', true],
    ['normalWorkTiming', hasWork],
    ['weight', hasWeight],
    ['firstHalfWorkTiming', hasHalves],
    ['secondHalfWorkTiming', hasHalves],
    ['signInSpecificWorkPlaces', lists.includes('signInSpecificWorkPlaces')],
    ['signOutSpecificWorkPlaces', lists.includes('signOutSpecificWorkPlaces')],
    ['payment_factor_id', isBonus],
    ['inLieuOfWorkdayDate', isInLieu],
    ['inLieuOfWorkdayRequestable', isInLieu],
  ];
  const faults: Faults = Object.fromEntries(
    needed.flatMap(([field, isNeeded]) =>
      isNeeded && isEmpty(form[field]) ? [[field, textKey('This Field is required')]] : [],
    ),
  );
  if (form.from && form.to && form.from > form.to) faults.from = textKey("from date can't be after to date");
  if (hasWeight && isNoNumber(form.weight)) faults.weight = NO_NUMBER;
  const amount = isCompensated && !isInLieu ? amountFault(form.compensationDays ?? '') : undefined;
  if (amount) faults.compensationDays = amount;
  if (hasWork && !form.isFlex && form.alternativeWorkTimings.some((row) => isFaulty(row, isNormal))) {
    faults.alternativeWorkTimings = textKey('This Field is required');
  }
  return faults;
}

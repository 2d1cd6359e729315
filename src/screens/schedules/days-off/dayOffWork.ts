import type { UPSERT_SHIFT_BY_EMPLOYEE } from '@/api/documents/schedules';
import type { VariablesOf } from '@/api/graphql';
import { isNoNumber, numberIn } from '@/foundation/amounts';
import {
  type AlternativeWorkTimingRow,
  isFaulty,
  type MainWorkplaceSettings,
  missingPlaces,
  type SignPlaces,
  sentPlaces,
  serializeUpsertAlternativeWorkTimings,
} from '@/screens/places';

/** What is worked on a day without work, and on which terms. */
export interface WorkOnFreeDay extends SignPlaces {
  /** Of the stored terms. */
  exception_id: string | null;
  /** A normal work day; otherwise an exceptional shift. */
  treat_as_normal: boolean;
  /** A work timing, or the template of a day on flexible hours. */
  normal_work_timing_id: string | null;
  /** As typed. */
  weight: string;
  allow_half_days: boolean;
  first_half_work_timing_id: string | null;
  second_half_work_timing_id: string | null;
  cost_center_id: string | null;
  alternativeWorkTimings: AlternativeWorkTimingRow[];
  // Of an exceptional shift
  apply_compensation: boolean;
  compensation_type: string | null;
  /** What a bonus counts: the id of a `BonusTypes`. */
  payment_factor_id: number | null;
  /** As typed. */
  compensation_quantity: string;
  allow_permission: boolean;
  allow_overtime: boolean;
}

export const noWorkOnFreeDay: WorkOnFreeDay = {
  exception_id: null,
  treat_as_normal: false,
  normal_work_timing_id: null,
  weight: '1',
  allow_half_days: false,
  first_half_work_timing_id: null,
  second_half_work_timing_id: null,
  cost_center_id: null,
  alternativeWorkTimings: [],
  employeeCanSignInFrom: null,
  signInSpecificWorkPlaces: [],
  applySignInFromAsSignOutFrom: false,
  employeeCanSignOutFrom: null,
  signOutSpecificWorkPlaces: [],
  apply_compensation: false,
  compensation_type: null,
  payment_factor_id: null,
  compensation_quantity: '',
  allow_permission: false,
  allow_overtime: false,
};

/** What is still to be said: without a timing and a place nobody could sign in. */
export const missingTerms = (work: WorkOnFreeDay): (keyof WorkOnFreeDay)[] =>
  work.normal_work_timing_id ? missingPlaces(work) : ['normal_work_timing_id', ...missingPlaces(work)];

/** Whether something is missing, also of an alternative, or a weight was typed that can't be read. */
export const isIncomplete = (work: WorkOnFreeDay) =>
  missingTerms(work).length > 0 ||
  (work.treat_as_normal && isNoNumber(work.weight)) ||
  work.alternativeWorkTimings.some((row) => isFaulty(row, work.treat_as_normal));

type ExceptionConfig = NonNullable<
  NonNullable<VariablesOf<typeof UPSERT_SHIFT_BY_EMPLOYEE>['shift_employee']>['day_off_exception_config']
>;

/** Half days of a normal work day; unticked ones are taken back. */
function halfDays({ treat_as_normal, allow_half_days, ...work }: WorkOnFreeDay) {
  const hasHalves = treat_as_normal && allow_half_days;
  return {
    first_half_work_timing_id: hasHalves ? work.first_half_work_timing_id : null,
    second_half_work_timing_id: hasHalves ? work.second_half_work_timing_id : null,
  };
}

/** Without a timing there is nothing to work instead. */
const alternatives = (
  { alternativeWorkTimings, treat_as_normal }: WorkOnFreeDay,
  places: MainWorkplaceSettings,
) =>
  serializeUpsertAlternativeWorkTimings(
    alternativeWorkTimings.filter(({ work_timing }) => work_timing),
    places,
    { treat_as_normal },
  );

/** What days off and holidays are sent alike. */
function sharedConfig(work: WorkOnFreeDay) {
  const isExceptional = !work.treat_as_normal;
  const isCompensated = isExceptional && work.apply_compensation;
  return {
    normal_work_timing_id: work.normal_work_timing_id,
    apply_compensation: isCompensated ? 1 : 0,
    weight: isExceptional ? 0 : (numberIn(work.weight) ?? 0),
    treat_as_normal: work.treat_as_normal,
    allow_permission: isExceptional && work.allow_permission,
    allow_overtime: isExceptional && work.allow_overtime,
    cost_center_id: work.cost_center_id,
    ...(isCompensated && {
      compensation_type: work.compensation_type,
      payment_factor_id: work.compensation_type === 'bonus' ? work.payment_factor_id : null,
      compensation_quantity: numberIn(work.compensation_quantity) ?? 0,
    }),
  } satisfies ExceptionConfig;
}

/** Terms of work on days off. Workplaces go along whatever the setting. */
export function serializeUpsertDayOffException(isAllowed: boolean, work: WorkOnFreeDay) {
  if (!isAllowed) return { allow_work_on_day_off: false };
  const places = sentPlaces(work, { sendsAll: true });
  const day_off_exception_config: ExceptionConfig = {
    config_type: 'day_off',
    alternative_workTimings: alternatives(work, places),
    id: work.exception_id,
    ...halfDays(work),
    ...sharedConfig(work),
    ...places,
  };
  return { allow_work_on_day_off: true, day_off_exception_config };
}

interface AllowedWork {
  allow_work_on_day_off: boolean;
  allow_work_on_holiday: boolean;
  /** Holidays go by the terms of days off. */
  same_config: boolean;
}

/** Terms of work on holidays, unless they are those of days off. */
export function serializeUpsertHolidayException(allowed: AllowedWork, work: WorkOnFreeDay) {
  const { allow_work_on_day_off, allow_work_on_holiday, same_config } = allowed;
  const isAsOnDaysOff = allow_work_on_day_off && same_config;
  const flags = {
    same_exception_config: allow_work_on_holiday && isAsOnDaysOff,
    allow_work_on_holiday,
  };
  if (!allow_work_on_holiday || isAsOnDaysOff) return flags;

  const places = sentPlaces(work);
  const holiday_exception_config: ExceptionConfig = {
    id: work.exception_id,
    ...sharedConfig(work),
    ...places,
    ...(work.allow_half_days && halfDays(work)),
    alternative_workTimings: alternatives(work, places),
  };
  return { ...flags, holiday_exception_config };
}

/*
 * Gathers the fixed choices that the application compares with and offers in its forms. Labels
 * pass through `textKey` and are translated where they are shown, while the `value`, `id` or
 * `type` beside them is the same in every language. Some tables are built from others above them,
 * so their order matters. Only the years depend on the clock, which is read once while the module
 * loads.
 */
import { textKey } from './i18n';

/** The place setting of those who sign in at their own office. */
export const DEFAULT_OFFICE = 'default_office_location';

/** Where an employee may sign in or out. "DEFAULT" needs the list of workplaces beside it. */
export const workPlaceSettingOptions = {
  ANY_PLACE: 'ANY_PLACE',
  ALL_COMPANY_WORKPLACES: 'ALL_COMPANY_WORKPLACES',
  DEFAULT: 'DEFAULT',
} as const;

export const assignmentTypesConstants = {
  NORMAL_WORK_DAY: 'NORMAL_WORK_DAY',
  EXCEPTIONAL_SHIFT: 'EXCEPTIONAL_SHIFT',
  DAY_OFF: 'DAY_OFF',
  HOLIDAY: 'HOLIDAY',
} as const;

export const TaskStatuses = { TODO: 'to_do', IN_PROGRESS: 'in_progress', COMPLETED: 'completed' } as const;

export const TaskPriorites = { LOW: 'low', MEDIUM: 'medium', HIGH: 'high', URGENT: 'urgent' } as const;

/**
 * Keyed by the values of `TaskPriorites`, not by its names: 'high' finds its colours, 'HIGH'
 * doesn't. A priority added there needs an entry here.
 */
export const TaskPrioritesColor = {
  low: { color: '#22B660', backgroundColor: '#DEF4E7' },
  medium: { color: '#23aaeb', backgroundColor: '#EAF7FF' },
  high: { color: '#fea623', backgroundColor: '#FAEFDF' },
  urgent: { color: '#de4c3e', backgroundColor: '#FCE6E4' },
} as const;

/**
 * Names and values differ in more than letter case: SHIFT_BASED is 'shifts'.
 */
export const attendanceTypes = {
  OFFICE_BASED: 'office based',
  SHIFT_BASED: 'shifts',
  FLEXIBLE_HOURS: 'flexible hours',
} as const;

/** Kinds of a company's custom fields. */
export const TEXT_FIELD = '1';
/**
 * The kinds are strings, so a strict comparison with the number 2 fails.
 */
export const NUMBER_FIELD = '2';
export const DATE_FIELD = '3';
export const SELECT_FIELD = '4';
export const CHECKBOX_FIELD = '5';
export const TEXT_AREA_FIELD = '6';
export const EMAIL_FIELD = '7';
export const PHONE_FIELD = '8';

/** Countries whose employees have fields of their own. */
export const EgyptId = '64';
export const SaudiId = '191';

export const genderOptions = [
  { label: textKey('male'), value: 'Male' },
  { label: textKey('female'), value: 'Female' },
] as const;

export const maritalStatusOptions = [
  { label: textKey('single'), value: 'Single' },
  { label: textKey('married'), value: 'Married' },
  { label: textKey('divorced'), value: 'Divorced' },
  { label: textKey('widowed'), value: 'Widowed' },
] as const;

/**
 * The unit stands under `type`, not under `value` as in the two lists above.
 */
export const probationPeriodTypeOptions = [
  { label: textKey('Days'), type: 'days' },
  { label: textKey('Months'), type: 'months' },
] as const;

/** What a bonus is counted in, with the id of the payment factor. */
export const BonusTypes = [
  { name: textKey('Fixed Amount'), id: 1 },
  { name: textKey('Days'), id: 2 },
  { name: textKey('Hours'), id: 8 },
] as const;

/** The same factors as options of a form. */
export const BounsTypes = [
  { label: textKey('Fixed Amount'), value: 1 },
  { label: textKey('Days'), value: 2 },
  { label: textKey('Hours'), value: 8 },
] as const;

/**
 * 'DEFAULT' stands for particular work places here. The default office is `DEFAULT_OFFICE`, which
 * isn't among `workPlaceSettingOptions`.
 */
export const workPlaceSettingOptionsList = [
  { label: textKey('default office location'), value: DEFAULT_OFFICE },
  { label: textKey('Anywhere'), value: workPlaceSettingOptions.ANY_PLACE },
  { label: textKey('Any work place in the company'), value: workPlaceSettingOptions.ALL_COMPANY_WORKPLACES },
  { label: textKey('Specific work places'), value: workPlaceSettingOptions.DEFAULT },
] as const;

/**
 * The week runs from Saturday, '1', to Friday, '7', whereas `Date.getDay()` counts from Sunday, 0.
 * `(getDay() + 1) % 7 + 1` leads from there to here: Sunday becomes 2 and Saturday, 6, becomes 1.
 */
export const WeekDays = [
  { label: textKey('saturday'), value: '1' },
  { label: textKey('sunday'), value: '2' },
  { label: textKey('monday'), value: '3' },
  { label: textKey('tuesday'), value: '4' },
  { label: textKey('wednesday'), value: '5' },
  { label: textKey('thursday'), value: '6' },
  { label: textKey('friday'), value: '7' },
] as const;

/**
 * The same order as in `WeekDays`, but the values are English names, so a value of one list is not
 * found in the other.
 */
export const WeekendDays = [
  { label: textKey('saturday'), value: 'Saturday' },
  { label: textKey('sunday'), value: 'Sunday' },
  { label: textKey('monday'), value: 'Monday' },
  { label: textKey('tuesday'), value: 'Tuesday' },
  { label: textKey('wednesday'), value: 'Wednesday' },
  { label: textKey('thursday'), value: 'Thursday' },
  { label: textKey('friday'), value: 'Friday' },
] as const;

/**
 * The place of a day is one less than its number in `WeekDays`: Monday is at 2 here and has '3'
 * there.
 */
export const Days = [
  textKey('Saturday'),
  textKey('Sunday'),
  textKey('Monday'),
  textKey('Tuesday'),
  textKey('Wednesday'),
  textKey('Thursday'),
  textKey('Friday'),
] as const;

/** The languages of the application; `code` is the `locale` of a profile. */
export const Languages = [
  { code: 'en-US', locale: 'en', name: 'English' },
  { code: 'ar-EG', locale: 'ar', name: 'العربية' },
  { code: 'ur-PK', locale: 'ur', name: 'اُردُو' },
  { code: 'bn-BD', locale: 'bn', name: 'বাংলা' },
  { code: 'hi-IN', locale: 'hi', name: 'हिन्दी' },
] as const;

/**
 * Must stay above `YearsData`, whose call reads it while the module loads: a `const` that is
 * declared further down would throw.
 */
const FIRST_YEAR = 2017;

/** The years with attendance records, newest first. */
export const YearsData = yearsFrom(new Date().getFullYear());

/**
 * Both ends count: 2020 gives 2020 - 2017 + 1 = 4 years, from 2020 down to 2017. A device clock
 * set before 2017 gives an empty list, as `Array.from` takes a negative length for 0.
 */
function yearsFrom(newest: number) {
  return Array.from({ length: newest - FIRST_YEAR + 1 }, (_, index) => {
    const year = String(newest - index);
    return { key: year, value: year };
  });
}

/**
 * The order makes the keys of `MonthData`: place 0 becomes '01', place 9 becomes '10'.
 */
const monthNames = [
  textKey('January'),
  textKey('February'),
  textKey('March'),
  textKey('April'),
  textKey('May'),
  textKey('June'),
  textKey('July'),
  textKey('August'),
  textKey('September'),
  textKey('October'),
  textKey('November'),
  textKey('December'),
] as const;

/** English names, translated where they are shown. */
export const MonthData = monthNames.map((value, index) => ({
  key: String(index + 1).padStart(2, '0'),
  value,
}));

import { dialledNumber, type PhoneNumber } from '@/components/phone/phoneNumber';
import {
  isNoNumber,
  NO_NUMBER,
  numberFault,
  numberIn,
  wholeNumberFault,
  wholeNumberIn,
} from '@/foundation/amounts';
import { CHECKBOX_FIELD, EgyptId, EMAIL_FIELD } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { emptyLists, isFaulty, type SignPlaces } from '@/screens/places';
import type { WorkOnFreeDay } from '@/screens/schedules';
import { type EmployeeFormState, limitedRequests, type Payment, shownOf } from './employeeForm';
import { type FormOptions, leaveProfile, officeOf, validatedFields } from './options';
import type { CountryOptions } from './payment/countryOptions';
import { walletNumber } from './payment/walletNumber';

/** What is wrong, by field: translation keys, or texts of the service. */
export type Faults = Partial<Record<string, string>>;

// A rule counts exactly while its field is shown.

const REQUIRED = textKey('This field is required');

const isEmpty = (value: unknown) =>
  !value || (typeof value === 'string' && !value.trim()) || (Array.isArray(value) && value.length === 0);

const required = (value: unknown) => (isEmpty(value) ? REQUIRED : undefined);

const requiredNumber = (typed: string) => required(typed) ?? numberFault(typed);

/** For hours, minutes, metres and weights. The message is for what isn't above zero. */
export function validateNumericField(typed: string, message: string) {
  if (isNoNumber(typed)) return NO_NUMBER;
  return (numberIn(typed) ?? 0) > 0 ? undefined : message;
}

const validateCount = (typed: string, message: string) =>
  wholeNumberFault(typed) ?? (wholeNumberIn(typed) ? undefined : message);

export function validateRangeField(typed: string) {
  const count = wholeNumberIn(typed) ?? 0;
  const rangeText = textKey('Max home days per week must be between 1 and 7');
  return wholeNumberFault(typed) ?? (count < 1 || count > 7 ? rangeText : undefined);
}

const NO_PHONE = textKey('Please enter a valid phone number');

/** Who has no address logs in by their number. */
const phoneFault = (phone: PhoneNumber) =>
  phone.number.trim() && !dialledNumber(phone) ? NO_PHONE : undefined;

const withoutGaps = (faults: Faults): Faults =>
  Object.fromEntries(Object.entries(faults).filter(([, fault]) => fault));

const generalFields = [
  'name',
  'starts_at',
  'office_id',
  'department_id',
  'position_id',
  'role_id',
  'manager_id',
] as const;

export function validateGeneralInfo(form: EmployeeFormState, options: FormOptions) {
  const faults: Faults = {};
  for (const field of generalFields) faults[field] = required(form[field]);
  if (form.has_credentials) faults.phone = phoneFault(form.phone);
  if (form.newTranslation.value.trim()) faults.newTranslation = required(form.newTranslation.locale);
  if (form.probation_period) {
    const periodText = textKey('Probation period must be greater than 0');
    faults.probation_period_value = validateNumericField(form.probation_period_value, periodText);
  }
  if (officeOf(form, options)?.country?.id === EgyptId) {
    faults.total_income_amount = numberFault(form.total_income_amount);
    faults.total_tax_amount = numberFault(form.total_tax_amount);
  }
  for (const { id, kind, is_required } of validatedFields(form, options)) {
    const value = form.custom_fields[id] ?? '';
    if (kind === CHECKBOX_FIELD) continue;
    if (is_required) faults[id] = required(value);
    if (kind === EMAIL_FIELD && value.trim() && !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value.trim())) {
      faults[id] = textKey('Please enter a valid email address');
    }
  }
  return withoutGaps(faults);
}

const limitTexts = {
  dayoff: {
    count: textKey('Day off request limit must be greater than 0'),
    cutoff: textKey('Day off cutoff time must be greater than 0'),
  },
  change_shift: {
    count: textKey('Change shift request limit must be greater than 0'),
    cutoff: textKey('Change shift cutoff time must be greater than 0'),
  },
  additional_shift: {
    count: textKey('Additional shift request limit must be greater than 0'),
    cutoff: textKey('Additional shift cutoff time must be greater than 0'),
  },
};

function limitFaults(form: EmployeeFormState) {
  const faults: Faults = {};
  for (const request of limitedRequests) {
    const limits = `${request}_request_limits` as const;
    const cutoff = `${request}_cutoff_time` as const;
    const texts = limitTexts[request];
    if (form[`has_request_${request}_limit`]) faults[limits] = validateCount(form[limits], texts.count);
    if (form[`submit_${cutoff}`]) faults[cutoff] = validateNumericField(form[cutoff], texts.cutoff);
  }
  return faults;
}

function leaveFaults(form: EmployeeFormState, options: FormOptions) {
  const { mainPermissionLeavesBreakSettingId, permissionLeavesBreakSettingId } = form;
  const leaves = leaveProfile(form, options);
  const faults: Faults = {
    mainPermissionLeavesBreakSettingId: required(mainPermissionLeavesBreakSettingId),
    permissionLeavesBreakSettingId: required(permissionLeavesBreakSettingId),
  };
  if (leaves.hasAnnual) faults.annual_leaves = requiredNumber(form.annual_leaves);
  if (leaves.hasEmergency) faults.emergency_leaves = requiredNumber(form.emergency_leaves);
  if (leaves.hasSick) faults.sick_leaves = requiredNumber(form.sick_leaves);
  for (const { name } of leaves.custom) {
    faults[`custom_balance.${name}`] = requiredNumber(form.custom_balance[name] ?? '');
  }
  return faults;
}

/** Workplaces that are meant one by one, and none of them chosen. */
const placeFaults = (places: SignPlaces): Faults =>
  Object.fromEntries(emptyLists(places).map((list) => [list, REQUIRED]));

/** Of work on days off, or on holidays. */
function workFaults(work: WorkOnFreeDay, isFlexible: boolean, weightText: string) {
  const faults: Faults = { normal_work_timing_id: required(work.normal_work_timing_id) };
  // Flexible hours have no alternatives, whatever was begun before.
  if (!isFlexible && work.alternativeWorkTimings.some((row) => isFaulty(row, work.treat_as_normal))) {
    faults.alternativeWorkTimings = REQUIRED;
  }
  if (work.treat_as_normal && !isFlexible) {
    faults.weight = required(work.weight) ?? validateNumericField(work.weight, weightText);
    if (work.allow_half_days) {
      faults.first_half_work_timing_id = required(work.first_half_work_timing_id);
      faults.second_half_work_timing_id = required(work.second_half_work_timing_id);
    }
  }
  if (!work.treat_as_normal && work.apply_compensation) {
    faults.compensation_type = required(work.compensation_type);
    if (work.compensation_type) faults.compensation_quantity = requiredNumber(work.compensation_quantity);
    if (work.compensation_type === 'bonus') faults.payment_factor_id = required(work.payment_factor_id);
  }
  return { ...faults, ...placeFaults(work) };
}

type Part = 'checkInPlaces' | 'dayOffWork' | 'holidayWork';

/** The faults of a part of the form, called by the part and their field. */
const named = (part: Part, faults: Faults): Faults =>
  Object.fromEntries(Object.entries(faults).map(([field, fault]) => [`${part}.${field}`, fault]));

/** What the fields of that part show. */
export const faultsWithin = (part: Part, faults: Faults): Faults =>
  Object.fromEntries(
    Object.entries(faults).flatMap(([field, fault]) =>
      field.startsWith(`${part}.`) ? [[field.slice(part.length + 1), fault]] : [],
    ),
  );

export function validateWorkSchedule(form: EmployeeFormState, options: FormOptions) {
  const shown = shownOf(form);
  const faults: Faults = { ...leaveFaults(form, options), ...limitFaults(form) };
  if (shown.hasShifts) faults.workGroupId = required(form.workGroupId);
  else faults.att_profile_id = required(form.att_profile_id);
  if (shown.hasShifts && !shown.isFlexible) {
    faults.first_day_of_the_week = required(form.first_day_of_the_week);
  }
  if (shown.hasCheckIns) {
    const metresText = textKey('Metres must be greater than 0');
    faults.metres = required(form.metres) ?? validateNumericField(form.metres, metresText);
  }
  if (shown.hasCheckInForms) {
    faults.check_in_form_id = required(form.check_in_form_id);
    faults.check_out_form_id = required(form.check_out_form_id);
  }
  if (form.can_work_home && form.employee_can_request) {
    faults.max_homeDays_per_week = validateRangeField(form.max_homeDays_per_week);
  }
  if (form.can_work_home && form.allow_work_remotely_cutoff) {
    const cutoff = form.work_remotely_cutoff;
    const cutoffText = textKey('Work remotely cutoff time must be greater than 0');
    faults.work_remotely_cutoff = required(cutoff) ?? validateNumericField(cutoff, cutoffText);
  }
  if (shown.hasHomeDays) faults.home_days = required(form.home_days);
  if (shown.hasTimeLimit) {
    const limitText = textKey('Time limit must be greater than 0');
    faults.time_limit = required(form.time_limit) ?? validateNumericField(form.time_limit, limitText);
  }
  const onDaysOff =
    shown.worksOnDaysOff &&
    workFaults(form.dayOffWork, shown.isFlexible, textKey('Weight must be greater than 0'));
  const onHolidays =
    shown.hasHolidayTerms &&
    workFaults(form.holidayWork, shown.isFlexible, textKey('Holiday weight must be greater than 0'));
  return withoutGaps({
    ...faults,
    ...(shown.hasCheckInPlaces && named('checkInPlaces', placeFaults(form.checkInPlaces))),
    ...(onDaysOff && named('dayOffWork', onDaysOff)),
    ...(onHolidays && named('holidayWork', onHolidays)),
  });
}

const paymentFields: Partial<Record<string, (keyof Payment)[]>> = {
  'bank transfer': ['bank_id', 'account_number', 'account_name', 'iban'],
  'prepaid card': ['prepaid_card_id', 'card_number'],
  'phone wallet': ['phone_wallet_id', 'number'],
};

function validatePaymentMethod({ payment }: EmployeeFormState, country: CountryOptions) {
  const fields = paymentFields[payment.payment_method ?? ''] ?? [];
  const faults: Faults = Object.fromEntries(fields.map((field) => [field, required(payment[field])]));
  // Wages go to whoever has the number.
  if (payment.payment_method === 'phone wallet' && !walletNumber(payment, country)) {
    faults.number ??= NO_PHONE;
  }
  return withoutGaps(faults);
}

type Validator = (form: EmployeeFormState, options: FormOptions, country: CountryOptions) => Faults;

const validators = {
  general_info: validateGeneralInfo,
  work_schedule: validateWorkSchedule,
  payment: (form, _, country) => validatePaymentMethod(form, country),
  workplaces: () => ({}),
} satisfies Record<string, Validator>;

export type Step = keyof typeof validators;

export const validateStep = (
  step: Step,
  form: EmployeeFormState,
  options: FormOptions,
  country?: CountryOptions,
): Faults => validators[step](form, options, country);

/**
 * The marked fields that keep the user on their step. Two may stay empty: the balance of a leave of the company's own, and the
 * work group on flexible hours.
 */
export const getCurrentStepValidationKeys = (faults: Faults, { workdayType }: EmployeeFormState) =>
  Object.keys(faults).filter((field) => {
    const mayBeEmpty =
      field.startsWith('custom_balance.') || (field === 'workGroupId' && workdayType === 'flexible');
    return !mayBeEmpty || faults[field] !== REQUIRED;
  });

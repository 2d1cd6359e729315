import type { AttachmentItem } from '@/components/attachments/attachments';
import { emptyPhone, type PhoneNumber } from '@/components/phone/phoneNumber';
import { attendanceTypes, type Days, DEFAULT_OFFICE, workPlaceSettingOptions } from '@/foundation/constants';
import { alikeAt, type SignPlaces } from '@/screens/places';
import { noWorkOnFreeDay, type WorkOnFreeDay } from '@/screens/schedules';

/** The name in another language. */
export interface AlternativeName {
  id: null;
  /** What is translated. */
  name: 'name';
  locale: string;
  value: string;
}

export type PaymentMethod = 'cash' | 'bank transfer' | 'prepaid card' | 'phone wallet';

export interface Payment {
  payment_method: PaymentMethod | null;
  bank_id: string | null;
  account_number: string;
  account_name: string;
  iban: string;
  prepaid_card_id: string | null;
  card_number: string;
  phone_wallet_id: string | null;
  number: string;
}

type Day = (typeof Days)[number];

export const locationDirections = ['sign_in', 'sign_out'] as const;

export type Direction = (typeof locationDirections)[number];

/** Under which the workplaces of a weekday are kept. */
export const locationsKey = (day: Day, type: Direction) => `${day}_${type}_location` as const;

/** The requests that can be limited, in the order in which they are shown and sent. */
export const limitedRequests = ['dayoff', 'change_shift', 'additional_shift'] as const;

export type LimitedRequest = (typeof limitedRequests)[number];

type RequestLimits = Record<
  `has_request_${LimitedRequest}_limit` | `submit_${LimitedRequest}_cutoff_time`,
  boolean
> &
  Record<`${LimitedRequest}_request_limits` | `${LimitedRequest}_cutoff_time`, string> &
  Record<`${LimitedRequest}_period_type`, 'week' | 'month' | 'year'>;

/**
 * Everything that is entered about a new employee, on all steps. Numbers are texts as typed, days "YYYY-MM-DD". What a hidden
 * control holds stays: the rules and what is sent go by what is shown.
 */
export interface EmployeeFormState extends RequestLimits {
  /** The user has agreed that another employee has the same address. */
  force_email: boolean;

  // Personal information
  user_image: AttachmentItem | null;
  name: string;
  translations: AlternativeName[];
  /** The one that is being typed, and not added yet. */
  newTranslation: { locale: string | null; value: string };
  date_of_birth?: string;
  gender: string | null;
  marital_status: string | null;
  starts_at: string;
  joining_date?: string;
  has_credentials: boolean;
  work_by_fingerprint: boolean;
  email: string;
  phone: PhoneNumber;
  emp_code: string;
  probation_period: boolean;
  probation_period_value: string;
  probation_period_type: 'days' | 'months';
  display_roster: boolean;

  // Office, country and the company's own fields
  office_id: string;
  department_id: string;
  position_id: string;
  role_id: string;
  manager_id: string;
  copied_managers: string[];
  nationality_id?: string;
  national_id: string | null;
  insurance_number: string | null;
  total_income_amount: string | null;
  total_tax_amount: string | null;
  number_id: string | null;
  residency_number: string | null;
  /** By the id of the field; a ticked box is "1", another one empty. */
  custom_fields: Partial<Record<string, string>>;

  // Work schedule
  workdayType: 'fixed' | 'flexible';
  /** Of an employee on fixed timings. */
  attendanceType: typeof attendanceTypes.OFFICE_BASED | typeof attendanceTypes.SHIFT_BASED;
  att_profile_id: string | null;
  workGroupId: string | null;
  workTeamId: string | null;
  workTeamStartDate: string | null;
  first_day_of_the_week: string | null;
  allowMultipleCheckIns: boolean;
  allow_customize_check_ins: boolean;
  check_in_form_id: string | null;
  check_out_form_id: string | null;
  check_in_settings_as_work_timing_sign_in_settings: boolean;
  reuiqre_facial_recognition: boolean;
  checkInPlaces: SignPlaces;
  metres: string;
  allow_work_on_day_off: boolean;
  dayOffWork: WorkOnFreeDay;
  allow_work_on_holiday: boolean;
  /** Holidays go by the terms of days off. */
  same_config: boolean;
  holidayWork: WorkOnFreeDay;

  // Leave, work from home and linked shifts
  mainPermissionLeavesBreakSettingId: string | null;
  permissionLeavesBreakSettingId: string | null;
  annual_leaves: string;
  emergency_leaves: string;
  sick_leaves: string;
  /** By the name of the leave. */
  custom_balance: Partial<Record<string, string>>;
  can_work_home: boolean;
  allow_work_remotely_cutoff: boolean;
  work_remotely_cutoff: string;
  employee_can_request: boolean;
  max_homeDays_per_week: string;
  flexible_home: boolean;
  home_days: string[];
  can_ex_days: boolean;
  allow_linked_shifts: boolean;
  set_time_limit: boolean;
  time_limit: string;

  // Payment and workplaces
  payment_interval: string | null;
  payment: Payment;
  inOutLocations: Partial<Record<ReturnType<typeof locationsKey>, string[]>>;
}

/** What of it is a record by itself. */
export type FormRecord = Pick<
  EmployeeFormState,
  | 'checkInPlaces'
  | 'custom_balance'
  | 'custom_fields'
  | 'dayOffWork'
  | 'holidayWork'
  | 'inOutLocations'
  | 'newTranslation'
  | 'payment'
>;

const noPayment: Payment = {
  payment_method: null,
  bank_id: null,
  account_number: '',
  account_name: '',
  iban: '',
  prepaid_card_id: null,
  card_number: '',
  phone_wallet_id: null,
  number: '',
};

/** Employees work on free days where they do on others, until something else is chosen. */
const workOnFreeDay: WorkOnFreeDay = { ...noWorkOnFreeDay, ...alikeAt(DEFAULT_OFFICE) };

export const emptyEmployee: EmployeeFormState = {
  force_email: false,
  user_image: null,
  name: '',
  translations: [],
  newTranslation: { locale: null, value: '' },
  gender: null,
  marital_status: null,
  starts_at: '',
  has_credentials: true,
  work_by_fingerprint: false,
  email: '',
  phone: emptyPhone,
  emp_code: '',
  probation_period: false,
  probation_period_value: '0',
  probation_period_type: 'months',
  display_roster: true,
  office_id: '',
  department_id: '',
  position_id: '',
  role_id: '',
  manager_id: '',
  copied_managers: [],
  national_id: null,
  insurance_number: null,
  total_income_amount: null,
  total_tax_amount: null,
  number_id: null,
  residency_number: null,
  custom_fields: {},
  workdayType: 'fixed',
  attendanceType: attendanceTypes.OFFICE_BASED,
  att_profile_id: null,
  workGroupId: null,
  workTeamId: null,
  workTeamStartDate: null,
  first_day_of_the_week: null,
  allowMultipleCheckIns: false,
  allow_customize_check_ins: false,
  check_in_form_id: null,
  check_out_form_id: null,
  check_in_settings_as_work_timing_sign_in_settings: true,
  reuiqre_facial_recognition: false,
  checkInPlaces: alikeAt(workPlaceSettingOptions.ANY_PLACE),
  metres: '',
  allow_work_on_day_off: false,
  dayOffWork: workOnFreeDay,
  allow_work_on_holiday: false,
  same_config: true,
  holidayWork: workOnFreeDay,
  mainPermissionLeavesBreakSettingId: null,
  permissionLeavesBreakSettingId: null,
  annual_leaves: '',
  emergency_leaves: '',
  sick_leaves: '',
  custom_balance: {},
  can_work_home: false,
  allow_work_remotely_cutoff: false,
  work_remotely_cutoff: '',
  employee_can_request: true,
  max_homeDays_per_week: '0',
  flexible_home: true,
  home_days: [],
  can_ex_days: false,
  has_request_dayoff_limit: false,
  dayoff_request_limits: '0',
  dayoff_period_type: 'month',
  submit_dayoff_cutoff_time: false,
  dayoff_cutoff_time: '',
  has_request_change_shift_limit: false,
  change_shift_request_limits: '0',
  change_shift_period_type: 'month',
  submit_change_shift_cutoff_time: false,
  change_shift_cutoff_time: '',
  has_request_additional_shift_limit: false,
  additional_shift_request_limits: '0',
  additional_shift_period_type: 'month',
  submit_additional_shift_cutoff_time: false,
  additional_shift_cutoff_time: '',
  allow_linked_shifts: false,
  set_time_limit: false,
  time_limit: '',
  payment_interval: null,
  payment: noPayment,
  inOutLocations: {},
};

/** The form after a change, with what follows from it. */
export function changed(form: EmployeeFormState, changes: Partial<EmployeeFormState>): EmployeeFormState {
  const next = { ...form, ...changes };
  // Confirming a choice once more is no change.
  const isNew = (field: keyof EmployeeFormState) => next[field] !== form[field];
  // A yes was given to one address.
  if (isNew('email')) next.force_email = false;
  if (isNew('allowMultipleCheckIns')) next.allow_customize_check_ins = false;
  if (isNew('workGroupId')) next.workTeamId = null;
  if (isNew('mainPermissionLeavesBreakSettingId')) {
    next.permissionLeavesBreakSettingId = next.mainPermissionLeavesBreakSettingId;
  }
  if (!isNew('workdayType')) return next;
  // Those on flexible hours choose from other lists, and have hours of leave instead of days.
  return {
    ...next,
    mainPermissionLeavesBreakSettingId: null,
    permissionLeavesBreakSettingId: null,
    annual_leaves: '',
    emergency_leaves: '',
    sick_leaves: '',
    custom_balance: {},
    workGroupId: null,
    workTeamId: null,
    dayOffWork: { ...next.dayOffWork, normal_work_timing_id: null },
    holidayWork: { ...next.holidayWork, normal_work_timing_id: null },
  };
}

/** The names in other languages, also the one that is typed and not added yet. */
export function alternativeNames({ translations, newTranslation }: EmployeeFormState): AlternativeName[] {
  const { locale } = newTranslation;
  const value = newTranslation.value.trim();
  return locale && value ? [...translations, { id: null, name: 'name', locale, value }] : translations;
}

/** What of the work schedule is shown, and so counts. */
export function shownOf(form: EmployeeFormState) {
  const isFlexible = form.workdayType === 'flexible';
  const hasShifts = isFlexible || form.attendanceType === attendanceTypes.SHIFT_BASED;
  const worksOnDaysOff = hasShifts && form.allow_work_on_day_off;
  const hasCheckIns = hasShifts && !isFlexible && form.allowMultipleCheckIns;
  return {
    isFlexible,
    /** Work by shifts: in a work group, with work on days off and holidays. */
    hasShifts,
    hasCheckIns,
    hasCheckInForms: hasCheckIns && form.allow_customize_check_ins,
    /** Check-ins have places of their own. */
    hasCheckInPlaces: hasCheckIns && !form.check_in_settings_as_work_timing_sign_in_settings,
    worksOnDaysOff,
    /** Holidays have terms of their own. */
    hasHolidayTerms: hasShifts && form.allow_work_on_holiday && !(worksOnDaysOff && form.same_config),
    hasHomeDays: !hasShifts && form.can_work_home && !form.flexible_home,
    hasTimeLimit: isFlexible && form.allow_linked_shifts && form.set_time_limit,
  };
}

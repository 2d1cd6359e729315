import { expect, test, vi } from 'vitest';
import { EgyptId, EMAIL_FIELD, PHONE_FIELD, SaudiId } from '@/foundation/constants';
import { newAlternative } from '@/screens/places';
import { type EmployeeFormState, emptyEmployee } from './employeeForm';
import {
  serializeNewEmployeeMutationVariabels,
  serializeNewFlexEmployeeMutationVariabels,
  serializePaymentMethodInput,
} from './employeeInput';
import { customLocations, type FormOptions, paymentIntervals, withinOptions } from './options';

// Their screens need React Native.
vi.mock('@/screens/schedules', () => vi.importActual('@/screens/schedules/days-off/dayOffWork'));

const sent = (changes: Partial<EmployeeFormState>) => {
  const hiring = { company_id: '1', options: undefined, country: undefined };
  const form = { ...emptyEmployee, starts_at: '2024-04-01', ...changes };
  return form.workdayType === 'flexible'
    ? serializeNewFlexEmployeeMutationVariabels({ ...hiring, form }).flex_user_input
    : serializeNewEmployeeMutationVariabels({ ...hiring, form }).user_input;
};

const dayOffWork = {
  ...emptyEmployee.dayOffWork,
  treat_as_normal: true,
  weight: '0.5',
  alternativeWorkTimings: [{ ...newAlternative, work_timing: '5' }],
};

test.each<[string, Partial<EmployeeFormState>, object]>([
  [
    'a login that was taken back',
    { has_credentials: false, email: 'a@b.test', phone: { country: 'sa', number: '55' } },
    { has_credentials: 0, email: null, phone: null, phone_country_code: '', country_short_name: '' },
  ],
  [
    'a phone number with its country',
    { phone: { country: 'sa', number: '55' } },
    { phone: '55', phone_country_code: 'SA', country_short_name: 'SA' },
  ],
  [
    'an alternative name that was typed and not added',
    { newTranslation: { locale: 'ar', value: ' سارة ' } },
    { translations: [{ id: null, name: 'name', locale: 'ar', value: 'سارة' }] },
  ],
  [
    'a phone number that was pasted with its country code, which goes beside it',
    { phone: { country: 'eg', number: '+20 100 123 4567' } },
    { phone: '1001234567', phone_country_code: 'EG', country_short_name: 'EG' },
  ],
  [
    'how many requests there may be',
    { has_request_dayoff_limit: true, dayoff_request_limits: '2', max_homeDays_per_week: '٢' },
    {
      attendanceType: {
        request_configuration_settings: [{ request_type_id: 19, request_limits: 2, cutoff_time: null }],
        workRemotelySettings: { maxRemoteDaysPerWeek: 2 },
      },
    },
  ],
  [
    'work on a day off with its own weight and timings',
    { attendanceType: 'shifts', allow_work_on_day_off: true, dayOffWork },
    {
      attendanceType: {
        day_off_exception_config: { weight: 0.5, alternative_workTimings: [{ work_timing_id: '5' }] },
      },
    },
  ],
  [
    'work on a day off as it begins, without an alternative that was left empty',
    {
      attendanceType: 'shifts',
      allow_work_on_day_off: true,
      dayOffWork: { ...emptyEmployee.dayOffWork, alternativeWorkTimings: [newAlternative] },
    },
    {
      attendanceType: {
        day_off_exception_config: {
          workplace_setting: 'default_office_location',
          workplace_setting_identical: 1,
          additional_work_places: [],
          workplace_setting_signout: 'default_office_location',
          alternative_workTimings: [],
        },
      },
    },
  ],
  [
    'work on holidays as it begins, without an alternative that was left empty',
    {
      attendanceType: 'shifts',
      allow_work_on_holiday: true,
      holidayWork: { ...emptyEmployee.holidayWork, alternativeWorkTimings: [newAlternative] },
    },
    {
      attendanceType: {
        holiday_exception_config: {
          workplace_setting: 'default_office_location',
          workplace_setting_identical: 1,
          alternative_workTimings: [],
        },
      },
    },
  ],
  [
    'flexible hours without what fixed timings have',
    {
      workdayType: 'flexible',
      allow_work_on_day_off: true,
      dayOffWork,
      can_work_home: true,
      flexible_home: false,
      home_days: ['Sunday'],
      can_ex_days: true,
    },
    {
      attendanceType: {
        day_off_exception_config: { weight: 1, alternative_workTimings: [] },
        workRemotelySettings: { flexibleRemote: true, canExchangeDays: false, remoteDays: [] },
      },
    },
  ],
])('sends %s', (_, changes, input) => {
  expect(sent(changes)).toMatchObject(input);
});

test('numbers leave in Latin digits, and addresses without blanks, whatever was typed', () => {
  const ownField = (id: string, kind: string) => ({
    id,
    apply_to: 'ALL_USERS',
    customField: { id: kind },
  });
  const companyCustomFields = [ownField('1', EMAIL_FIELD), ownField('2', PHONE_FIELD), ownField('3', '1')];
  const form: EmployeeFormState = {
    ...emptyEmployee,
    emp_code: 'A-٤٢',
    custom_fields: { 1: 'sara@tolvane.test ', 2: '०१२', 3: '٣ ' },
    payment: { ...emptyEmployee.payment, payment_method: 'bank transfer', iban: 'EG٣٨' },
  };
  const options = { companyCustomFields } as FormOptions;
  expect(
    serializeNewEmployeeMutationVariabels({ form, options, company_id: '1', country: undefined }),
  ).toMatchObject({
    user_input: {
      emp_code: 'A-42',
      company_custom_fields: [{ value: 'sara@tolvane.test' }, { value: '012' }, { value: '٣ ' }],
    },
    user_payment: { bank_transfer: { iban: 'EG38' } },
  });
  const payment = { ...form.payment, payment_method: 'prepaid card', card_number: '٤٣٢١' } as const;
  expect(serializePaymentMethodInput(payment, undefined)).toMatchObject({
    prepaid_card: { card_number: '4321' },
  });
});

const options = (payment_intervals: string | null, workdays?: unknown): FormOptions => ({
  company_offices_workplaces: [
    { value: '1', label: null },
    { value: '2', label: null },
  ],
  company_offices: {
    data: [
      { id: '1', name: null, defaultRegulation: null, currencies: null, country: null, payment_intervals },
    ],
  },
  company_attendance_profiles: {
    data: [
      {
        id: '5',
        name: null,
        activeWorkTiming: null,
        activeConfiguration: {
          allow_locations_custom_override: false,
          sign_out_locations_custom_override: 1,
          same_policies: 0,
        },
        workdays,
      },
    ],
  },
});

const form = { ...emptyEmployee, office_id: '1', att_profile_id: '5' };

test.each([
  ['["Month", "WEEK"]', ['monthly', 'weekly'], null],
  ['["week"]', ['weekly'], 'weekly'],
  ['["day"]', [], null],
  ['[]', undefined, null],
  ['{"week": 1}', undefined, null],
  ['each month', undefined, null],
  [null, undefined, null],
])('an office that pays by %s', (payment_intervals, offered, chosen) => {
  const intervals = paymentIntervals(form, options(payment_intervals));
  expect(intervals?.map(({ value }) => value)).toEqual(offered);
  expect(withinOptions(form, options(payment_intervals), undefined).payment_interval).toBe(chosen);
});

test.each([
  ['a list', ['Sunday', 'Monday']],
  ['a text', 'Sunday,Monday'],
])('what a former profile offered counts as not chosen: workdays as %s', (_, workdays) => {
  const chosen = {
    ...form,
    home_days: ['Monday', 'Friday'],
    inOutLocations: { Monday_sign_in_location: ['1'], Monday_sign_out_location: ['2'] },
    payment_interval: 'weekly',
    payment: { ...form.payment, bank_id: '1' },
  };
  expect(withinOptions(chosen, options('["month"]', workdays), null)).toMatchObject({
    home_days: ['Monday'],
    inOutLocations: { Monday_sign_out_location: ['2'] },
    payment_interval: 'monthly',
    payment: { bank_id: null },
  });
});

test.each<[string, Partial<EmployeeFormState>]>([
  ['shifts', { attendanceType: 'shifts' }],
  ['flexible hours', { workdayType: 'flexible' }],
])('on %s a profile chosen before gives no workplaces', (_, schedule) => {
  const inOutLocations = { Monday_sign_out_location: ['2'] };
  const offered = options(null, ['Monday']);
  expect(withinOptions({ ...form, inOutLocations }, offered, undefined)).toMatchObject({ inOutLocations });

  const moved = { ...form, ...schedule, inOutLocations };
  expect(withinOptions(moved, offered, undefined).inOutLocations).toEqual({});
  expect(customLocations(moved, offered)).toMatchObject({ sign_in: false, sign_out: false });
});

const ofOffice = (id: string, officeId: string, default_value: string | null = null) => ({
  id,
  default_value,
  apply_to: 'SELECTED_OFFICES',
  office_ids: [officeId],
  customField: { id: '1' },
});

test.each([
  ['1', EgyptId, { national_id: '29', total_income_amount: '12', number_id: null }, { 7: 'Adel' }],
  ['2', SaudiId, { national_id: null, total_income_amount: null, number_id: '31' }, { 8: 'none' }],
  ['3', '0', { national_id: null, total_income_amount: null, number_id: null }, {}],
])('office %s takes only what it asks for', (office_id, country, numbers, custom_fields) => {
  const offered = {
    company_offices: { data: [{ id: office_id, country: { id: country } }] },
    companyCustomFields: [ofOffice('7', '1'), ofOffice('8', '2', 'none')],
  } as unknown as FormOptions;
  const entered = {
    ...form,
    office_id,
    national_id: '29',
    total_income_amount: '12',
    number_id: '31',
    custom_fields: { 7: 'Adel' },
  };
  const shown = withinOptions(entered, offered, undefined);
  expect(shown).toMatchObject(numbers);
  expect(shown.custom_fields).toEqual(custom_fields);
});

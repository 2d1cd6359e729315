import { expect, test, vi } from 'vitest';
import { newAlternative } from '@/screens/places';
import { type EmployeeFormState, emptyEmployee } from './employeeForm';
import { getCurrentStepValidationKeys, validateStep, validateWorkSchedule } from './validation';

// Their screens need React Native.
vi.mock('@/screens/schedules', () => vi.importActual('@/screens/schedules/days-off/dayOffWork'));

/** The marked fields of the work schedule, without those of the leave profile. */
const marked = (changes: Partial<EmployeeFormState>) =>
  Object.keys(validateWorkSchedule({ ...emptyEmployee, ...changes }, undefined)).filter(
    (field) => !field.endsWith('LeavesBreakSettingId'),
  );

const onShifts = {
  attendanceType: 'shifts',
  workGroupId: '1',
  first_day_of_the_week: '1',
} as const;
const onFlexibleHours = { workdayType: 'flexible', workGroupId: '1' } as const;
const { checkInPlaces, dayOffWork, holidayWork } = emptyEmployee;
const atChosenPlaces = {
  allowMultipleCheckIns: true,
  metres: '150',
  checkInPlaces: { ...checkInPlaces, employeeCanSignInFrom: 'DEFAULT' },
};

test.each<[string, Partial<EmployeeFormState>, string[]]>([
  ['an office without its profile', {}, ['att_profile_id']],
  ['shifts without a group', { attendanceType: 'shifts' }, ['workGroupId', 'first_day_of_the_week']],
  ['check-ins without metres', { ...onShifts, allowMultipleCheckIns: true }, ['metres']],
  [
    'check-ins at chosen places, and none chosen',
    { ...onShifts, ...atChosenPlaces, check_in_settings_as_work_timing_sign_in_settings: false },
    ['checkInPlaces.signInSpecificWorkPlaces'],
  ],
  ['check-ins at the places of the shift', { ...onShifts, ...atChosenPlaces }, []],
  ['check-ins of shifts given up again', { allowMultipleCheckIns: true, att_profile_id: '1' }, []],
  ['check-ins left from shifts, on flexible hours', { ...onFlexibleHours, allowMultipleCheckIns: true }, []],
  [
    'holidays on flexible hours without a template, at no place',
    {
      ...onFlexibleHours,
      allow_work_on_holiday: true,
      holidayWork: { ...holidayWork, employeeCanSignInFrom: 'DEFAULT' },
    },
    ['holidayWork.normal_work_timing_id', 'holidayWork.signInSpecificWorkPlaces'],
  ],
  [
    'an alternative on days off without a timing',
    {
      ...onShifts,
      allow_work_on_day_off: true,
      dayOffWork: { ...dayOffWork, normal_work_timing_id: '5', alternativeWorkTimings: [newAlternative] },
    },
    ['dayOffWork.alternativeWorkTimings'],
  ],
  [
    'holidays like days off',
    {
      ...onShifts,
      allow_work_on_day_off: true,
      allow_work_on_holiday: true,
      dayOffWork: { ...dayOffWork, normal_work_timing_id: '5' },
      holidayWork: { ...holidayWork, treat_as_normal: true, weight: '' },
    },
    [],
  ],
  [
    'an alternative on holidays without a place',
    {
      ...onShifts,
      allow_work_on_holiday: true,
      holidayWork: {
        ...holidayWork,
        normal_work_timing_id: '5',
        employeeCanSignInFrom: 'ANY_PLACE',
        alternativeWorkTimings: [{ ...newAlternative, work_timing: '6' }],
      },
    },
    ['holidayWork.alternativeWorkTimings'],
  ],
  [
    'a bonus without its amount',
    {
      ...onShifts,
      allow_work_on_day_off: true,
      dayOffWork: {
        ...dayOffWork,
        normal_work_timing_id: '5',
        apply_compensation: true,
        compensation_type: 'bonus',
        payment_factor_id: 2,
      },
    },
    ['dayOffWork.compensation_quantity'],
  ],
  [
    'no home day',
    { att_profile_id: '1', can_work_home: true, flexible_home: false, max_homeDays_per_week: '1' },
    ['home_days'],
  ],
])('%s', (_, changes, fields) => {
  expect(marked(changes)).toEqual(fields);
});

test.each([
  ['0.5', undefined],
  ['0', 'Day off cutoff time must be greater than 0'],
  ['', 'Day off cutoff time must be greater than 0'],
  ['12,000', 'Enter one number, such as 1500 or 12.50'],
])('%s hours', (dayoff_cutoff_time, fault) => {
  const form = { ...emptyEmployee, submit_dayoff_cutoff_time: true, dayoff_cutoff_time };
  expect(validateWorkSchedule(form, undefined).dayoff_cutoff_time).toBe(fault);
});

test.each([
  ['3', undefined],
  ['٣', undefined],
  ['0', 'Probation period must be greater than 0'],
  ['', 'Probation period must be greater than 0'],
])('%s months on probation', (probation_period_value, fault) => {
  const form = { ...emptyEmployee, probation_period: true, probation_period_value };
  expect(validateStep('general_info', form, undefined).probation_period_value).toBe(fault);
});

test.each([
  ['1', true],
  ['7', true],
  ['2.5', false],
  ['0.5', false],
  ['8', false],
  ['', false],
])('%s requests from home a week', (max_homeDays_per_week, isRight) => {
  const form = { ...emptyEmployee, can_work_home: true, max_homeDays_per_week };
  expect(validateWorkSchedule(form, undefined).max_homeDays_per_week === undefined).toBe(isRight);
});

test.each([
  ['call me', 'Please enter a valid phone number'],
  ['0100 123 4567', undefined],
  [' ', undefined],
])('the phone number "%s"', (number, fault) => {
  const form = { ...emptyEmployee, phone: { country: 'eg', number } };
  expect(validateStep('general_info', form, undefined).phone).toBe(fault);
  expect(validateStep('general_info', { ...form, has_credentials: false }, undefined).phone).toBeUndefined();
});

test.each([
  ['0100 123 4567', undefined],
  ['+20 100 123 4567', undefined],
  ['010012345678', 'Please enter a valid phone number'],
  ['+966 50 123 4567', 'Please enter a valid phone number'],
  [' ', 'This field is required'],
])('the wallet number "%s" at an Egyptian office', (number, fault) => {
  const payment = { ...emptyEmployee.payment, payment_method: 'phone wallet', number } as const;
  const egypt = { name: 'Egypt', short_name: 'EG', banks: [], phoneWallets: [], prepaidCards: [] };
  const form = { ...emptyEmployee, payment };
  expect(validateStep('payment', form, undefined, egypt).number).toBe(fault);
});

test.each([
  ['2', undefined],
  ['2.9', 'Enter a whole number'],
  ['0', 'Day off request limit must be greater than 0'],
])('%s days off', (dayoff_request_limits, fault) => {
  const form = { ...emptyEmployee, has_request_dayoff_limit: true, dayoff_request_limits };
  expect(validateWorkSchedule(form, undefined).dayoff_request_limits).toBe(fault);
});

test.each([
  [null, 'سارة', true],
  ['ar', 'سارة', false],
  [null, ' ', false],
])('an alternative name in %s: "%s"', (locale, value, isMarked) => {
  const form = { ...emptyEmployee, newTranslation: { locale, value } };
  expect('newTranslation' in validateStep('general_info', form, undefined)).toBe(isMarked);
});

test('the work group of flexible hours may stay empty', () => {
  const form = { ...emptyEmployee, workdayType: 'flexible' } as const;
  const faults = validateStep('work_schedule', form, undefined);
  expect(faults).toHaveProperty('workGroupId');
  expect(getCurrentStepValidationKeys(faults, form)).not.toContain('workGroupId');
});

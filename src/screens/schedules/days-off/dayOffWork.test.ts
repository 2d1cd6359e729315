import { expect, test } from 'vitest';
import { newAlternative } from '@/screens/places';
import {
  noWorkOnFreeDay,
  serializeUpsertDayOffException,
  serializeUpsertHolidayException,
  type WorkOnFreeDay,
} from './dayOffWork';

const work: WorkOnFreeDay = {
  ...noWorkOnFreeDay,
  normal_work_timing_id: '5',
  weight: '1.5',
  first_half_work_timing_id: '8',
  employeeCanSignInFrom: 'ANY_PLACE',
  applySignInFromAsSignOutFrom: true,
  signInSpecificWorkPlaces: ['4'],
  apply_compensation: true,
  compensation_type: 'leaves',
  payment_factor_id: 2,
  compensation_quantity: '2',
  allow_permission: true,
};

test('a day off that is really free', () => {
  expect(serializeUpsertDayOffException(false, work)).toEqual({ allow_work_on_day_off: false });
});

test('a normal work day on a day off has a weight, and nothing extra', () => {
  const { day_off_exception_config: sent } = serializeUpsertDayOffException(true, {
    ...work,
    treat_as_normal: true,
    allow_half_days: true,
  });
  expect(sent).toMatchObject({
    config_type: 'day_off',
    weight: 1.5,
    apply_compensation: 0,
    allow_permission: false,
    first_half_work_timing_id: '8',
    workplace_setting_signout: 'ANY_PLACE',
    additional_work_places_signout: ['4'],
  });
  expect(sent).not.toHaveProperty('compensation_type');
});

test('an exceptional shift on a day off is compensated', () => {
  const { day_off_exception_config: sent } = serializeUpsertDayOffException(true, work);
  expect(sent).toMatchObject({
    weight: 0,
    apply_compensation: 1,
    compensation_type: 'leaves',
    compensation_quantity: 2,
    payment_factor_id: null,
    allow_permission: true,
  });
});

test.each([
  { treat_as_normal: true, allow_half_days: false },
  { treat_as_normal: false, allow_half_days: true },
])('half days that were unticked are taken back: %o', (changes) => {
  const alternative = { ...newAlternative, ...changes, work_timing: '6', first_half_work_timing: '8' };
  const entered = { ...work, ...changes, alternativeWorkTimings: [alternative] };
  const { day_off_exception_config: sent } = serializeUpsertDayOffException(true, entered);
  const none = { first_half_work_timing_id: null, second_half_work_timing_id: null };
  expect(sent).toMatchObject({ ...none, alternative_workTimings: [none] });
});

test.each([
  [{ allow_work_on_day_off: true, allow_work_on_holiday: true, same_config: true }, true, false],
  [{ allow_work_on_day_off: false, allow_work_on_holiday: true, same_config: true }, false, true],
  [{ allow_work_on_day_off: true, allow_work_on_holiday: false, same_config: true }, false, false],
])('holidays with %o', (allowed, isSame, hasOwnTerms) => {
  const sent = serializeUpsertHolidayException(allowed, work);
  expect(sent.same_exception_config).toBe(isSame);
  expect('holiday_exception_config' in sent).toBe(hasOwnTerms);
});

test('holidays name workplaces and half days only where they count', () => {
  const allowed = { allow_work_on_day_off: false, allow_work_on_holiday: true, same_config: false };
  const sent = serializeUpsertHolidayException(allowed, work);
  expect(sent).toMatchObject({
    holiday_exception_config: {
      additional_work_places: [],
      additional_work_places_signout: [],
      workplace_setting_signout: 'ANY_PLACE',
    },
  });
  expect(sent).not.toHaveProperty('holiday_exception_config.first_half_work_timing_id');
  expect(sent).not.toHaveProperty('holiday_exception_config.config_type');
});

/*
 * Covers what happens to the data of the form: which fields are still missing, what is sent when a
 * shift is planned or accepted, and how the default location and the alternatives follow a change.
 * Most cases spread their differences over `filled`, the least that can be sent. The functions are
 * called directly, without rendering or a service.
 */
import { expect, test } from 'vitest';
import { DEFAULT_OFFICE } from '@/foundation/constants';
import { newAlternative } from '@/screens/places';
import { changed, emptyShift, missingIn, withKnownTimings } from './shiftForm';
import { acceptedFlexShift, acceptedShift, plannedFlexShift, plannedShift } from './shiftInputs';

/**
 * Needs no `space_id`, because signing in stays at the default office of `emptyShift`.
 */
const filled = { ...emptyShift, date: '2025-03-11', employee_id: '21', normal_work_timing_id: '5' };
/**
 * The default location is one of the picked workplaces, so it counts as offered. Signing out isn't
 * set and goes by signing in.
 */
const atWorkshop = { employeeCanSignInFrom: 'DEFAULT', signInSpecificWorkPlaces: ['2'], space_id: '2' };

// The missing fields are expected in the order in which `missingIn` checks them. In the case of
// workplaces without any, `space_id` is still '2' and isn't reported: only emptiness is checked
// there, not whether the location is offered.
test.each([
  ['nothing yet', emptyShift, false, ['date', 'employee_id', 'normal_work_timing_id']],
  ['the least', filled, false, []],
  [
    'a place without a default location',
    { ...filled, employeeCanSignInFrom: 'ANY_PLACE' },
    false,
    ['space_id'],
  ],
  [
    'workplaces without any',
    {
      ...filled,
      ...atWorkshop,
      signInSpecificWorkPlaces: [],
      applySignInFromAsSignOutFrom: false,
      employeeCanSignOutFrom: 'DEFAULT',
    },
    false,
    ['signInSpecificWorkPlaces', 'signOutSpecificWorkPlaces'],
  ],
  [
    'half days of a fixed shift',
    { ...filled, allow_half_day: true },
    false,
    ['first_half_work_timing_id', 'second_half_work_timing_id'],
  ],
  ['half days left from a fixed shift', { ...filled, allow_half_day: true }, true, []],
])('%s', (_, form, isFlex, missing) => {
  // `isFlex` comes after the spread, so the row decides on the kind of hours.
  expect(missingIn({ ...form, isFlex })).toEqual(missing);
});

// Ids are strings in the form and numbers in the input: employee '21' goes out as 21. The retain
// field is 1 for an additional shift and 0 for a change.
test('an additional shift keeps the usual one, a change takes its place', () => {
  const employeeName = 'Eman Adel';
  expect(plannedShift(filled, { isChangeShift: false, employeeName })).toMatchObject({
    name: 'additional shift - 2025-03-11 - Eman Adel',
    from: '2025-03-11',
    to: '2025-03-11',
    applicable_on_ids: [21],
    normal_work_timing_id: 5,
    retain_default_work_timing: 1,
    change_shift: true,
  });
  const change = plannedFlexShift({ ...filled, ...atWorkshop }, { isChangeShift: true, employeeName });
  expect(change).toMatchObject({
    name: 'change shift - 2025-03-11 - Eman Adel',
    flex_work_day_template_id: 5,
    retain_work_day_template: 0,
    workplace_setting_sign_out: 'DEFAULT',
    additional_work_places_sign_out: [2],
  });
  // `toMatchObject` lets further keys pass, so the other spelling has to be ruled out on its own.
  expect(change).not.toHaveProperty('workplace_setting_signout');
});

test('what the default office allows is accepted only with that office', () => {
  // Both switches are on, but signing out has no setting of its own here, so only the one for
  // signing in is sent as true.
  const allowing = { ...filled, sign_in_from_office_ips: true, sign_out_from_office_ips: true };
  expect(acceptedShift('9', allowing)).toMatchObject({
    id: '9',
    workTimeId: 5,
    space_id: null,
    sign_in_from_office_ips: true,
    sign_out_from_office_ips: false,
  });
  // Now signing in is at workplace '2' and signing out at the default office by its own setting,
  // which turns the result around.
  const signsOutThere = {
    applySignInFromAsSignOutFrom: false,
    employeeCanSignOutFrom: DEFAULT_OFFICE,
  };
  expect(acceptedShift('9', { ...allowing, ...atWorkshop, ...signsOutThere })).toMatchObject({
    space_id: '2',
    additional_work_places: [2],
    sign_in_from_office_ips: false,
    sign_out_from_office_ips: true,
  });
  expect(acceptedFlexShift('9', allowing)).not.toHaveProperty('sign_in_from_office_ips');
});

// The location starts as '2'. It stays while '2' is picked, moves to '3' when that is the only
// workplace, and is cleared when '3' and '4' leave no single answer.
test.each([
  ['another workplace beside it', { signInSpecificWorkPlaces: ['2', '3'] }, '2'],
  ['another workplace in its place', { signInSpecificWorkPlaces: ['3'] }, '3'],
  ['two others in its place', { signInSpecificWorkPlaces: ['3', '4'] }, null],
  ['the default office', { employeeCanSignInFrom: DEFAULT_OFFICE }, null],
  ['any workplace', { employeeCanSignInFrom: 'ALL_COMPANY_WORKPLACES' }, '2'],
])('after a change to %s the default location is one that is offered', (_, changes, location) => {
  expect(changed({ ...filled, ...atWorkshop }, changes).space_id).toBe(location);
});

test('an alternative that the day does not offer is asked for again', () => {
  const alternativeWorkTimings = [{ ...newAlternative, work_timing: '6' }];
  // The day offers only '5': the shift keeps its timing, while the alternative loses its '6' and
  // is the one thing missing.
  const form = withKnownTimings({ ...filled, alternativeWorkTimings }, [{ id: '5' }], []);
  expect(form.alternativeWorkTimings).toMatchObject([{ work_timing: null }]);
  expect(missingIn(form)).toEqual(['alternativeWorkTimings']);
});

import { expect, test } from 'vitest';
import {
  isFaulty,
  newAlternative,
  serializeFetchedAlternativeWorkTimings,
  serializeUpsertAlternativeWorkTimings,
} from './alternativeTimings';
import { alikeAt } from './signPlaces';

const main = {
  space_id: '3',
  workplace_setting_identical: 1,
  workplace_setting: 'ANY_PLACE',
  additional_work_places: ['4', '7'],
  workplace_setting_signout: 'ANY_PLACE',
  additional_work_places_signout: [],
};

const row = { ...newAlternative, work_timing: '5' };

test.each([
  ['a weight as typed', { weight: '1.5' }, { weight: 1.5 }],
  ['a weight that is none', { weight: 'x' }, { weight: 0 }],
  [
    'half days that are not allowed',
    { first_half_work_timing: '8' },
    { first_half_work_timing_id: null, second_half_work_timing_id: null },
  ],
  [
    'the default office, whatever was picked before',
    { employeeCanSignInFrom: 'default_office_location', space_id: '9' },
    { office_id: null, workplace_setting: { id: 'default_office_location' }, additional_work_places: [] },
  ],
  [
    'signing out as signing in',
    {
      employeeCanSignInFrom: 'DEFAULT',
      signInSpecificWorkPlaces: ['4', '7'],
      applySignInFromAsSignOutFrom: true,
      employeeCanSignOutFrom: 'ANY_PLACE',
    },
    {
      workplace_setting_identical: 1,
      workplace_setting_sign_out: { id: 'DEFAULT' },
      additional_work_places_sign_out: [{ id: '4' }, { id: '7' }],
    },
  ],
  [
    'the places of the shift',
    { applyDefaultLocationSettings: true, employeeCanSignInFrom: 'DEFAULT' },
    {
      office_id: '3',
      workplace_setting: { id: 'ANY_PLACE' },
      additional_work_places: [{ id: '4' }, { id: '7' }],
    },
  ],
])('sends %s', (_, changes, sent) => {
  expect(serializeUpsertAlternativeWorkTimings([{ ...row, ...changes }], main)).toMatchObject([sent]);
});

test('an exceptional shift has no weight and no half days, whatever was chosen before', () => {
  const chosen = { ...row, allow_half_days: true, first_half_work_timing: '8', second_half_work_timing: '9' };
  expect(serializeUpsertAlternativeWorkTimings([chosen], main, { treat_as_normal: false })).toMatchObject([
    { weight: 0, first_half_work_timing_id: null, second_half_work_timing_id: null },
  ]);
});

test.each([
  ['no place', {}, true],
  ['the places of the shift', { applyDefaultLocationSettings: true }, false],
  ['one place for both', alikeAt('ANY_PLACE'), false],
  ['nowhere to sign out', { employeeCanSignInFrom: 'ANY_PLACE' }, true],
  ['workplaces, but none picked', alikeAt('DEFAULT'), true],
])('an alternative with %s', (_, places, isMissing) => {
  expect(isFaulty({ ...row, ...places }, true)).toBe(isMissing);
});

const stored = {
  weight: 1,
  work_timing: { id: '5', name: 'Mornings' },
  work_timing_first_half: null,
  work_timing_second_half: null,
  cost_center: null,
  workplace_setting: 'ANY_PLACE',
  workplace_setting_identical: 1,
  workplace_setting_sign_out: 'ANY_PLACE',
  office_id: '3',
  workPlacesIn: [
    { id: '4', name: 'Harbour' },
    { id: '7', name: 'Workshop' },
  ],
  workPlacesOut: [],
};

test('a stored row with the places of the shift follows it', () => {
  expect(serializeFetchedAlternativeWorkTimings([stored], main)).toEqual([
    { ...row, weight: 1, applyDefaultLocationSettings: true },
  ]);
});

test('the same places in another order are its own, with their default location', () => {
  const turned = { ...stored, workPlacesIn: stored.workPlacesIn.toReversed() };
  expect(serializeFetchedAlternativeWorkTimings([turned], main)).toMatchObject([
    { applyDefaultLocationSettings: false, signInSpecificWorkPlaces: ['7', '4'], space_id: '3' },
  ]);
});

test('no list stays none', () => {
  expect(serializeUpsertAlternativeWorkTimings(null)).toBeUndefined();
  expect(serializeFetchedAlternativeWorkTimings(null)).toBeUndefined();
});

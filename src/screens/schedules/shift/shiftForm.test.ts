import { expect, test } from 'vitest';
import { noWorkOnFreeDay, type WorkOnFreeDay } from '../days-off/dayOffWork';
import { choicesOf } from './choices';
import { type ShiftDetail, serializeData } from './serializeData';
import { shiftEmployee } from './shiftEmployee';
import { checkValidation, newShift, newShiftAlternative, withDayOffToggled } from './shiftForm';

const office = { id: '4', name: 'Harbour' };
const where = { resource: 'emp-12', date: '2024-03-21', locations: [office] };
const day = { id: '1', name: 'Day shift' };
const half = { id: '6', name: 'Half a day' };

const alternative = {
  work_timing: { id: '2', name: 'Late shift' },
  work_timing_id: '2',
  work_timing_first_half: null,
  first_half_work_timing_id: null,
  work_timing_second_half: half,
  second_half_work_timing_id: '6',
  weight: 0.5,
  cost_center: null,
  workplace_setting: 'DEFAULT',
  workplace_setting_identical: 1,
  workplace_setting_sign_out: 'DEFAULT',
  office_id: '4',
  workPlacesIn: [office],
  workPlacesOut: [],
};

const detail: ShiftDetail = {
  id: '30',
  weight: 1.5,
  day_off: 0,
  day_order: 1,
  start: where.date,
  end: where.date,
  draft_date: where.date,
  workPlacesIn: [office],
  workPlacesOut: [],
  workplace_setting: 'DEFAULT',
  workplace_setting_signout: 'DEFAULT',
  workplace_setting_identical: 1,
  employees: [],
  WorkTiming: day,
  FirstHalfWorkTiming: null,
  SecondHalfWorkTiming: null,
  allow_half_day: 0,
  shift_work_teams: [],
  location: office,
  alternativeTiming: [
    alternative,
    { ...alternative, workplace_setting: 'ANY_PLACE', office_id: '5' },
    { ...alternative, office_id: '6' },
  ],
  cost_center: { id: '3' },
  dayOffExceptionConfig: null,
};

const terms: NonNullable<ShiftDetail['dayOffExceptionConfig']> = {
  id: '9',
  weight: 0,
  apply_compensation: 1,
  compensation_type: 'bonus',
  payment_factor_id: '2',
  compensation_quantity: 1.5,
  treat_as_normal: false,
  allow_permission: true,
  allow_overtime: false,
  workplace_setting: 'DEFAULT',
  workplace_setting_identical: 1,
  workplace_setting_signout: 'DEFAULT',
  workPlacesIn: ['4'],
  workPlacesOut: [],
  normalWorkTiming: day,
  firstHalfWorkTiming: null,
  secondHalfWorkTiming: null,
  cost_center: null,
  dayOffAlternativeWorkTimings: null,
};

test('sends a stored shift back as it was', () => {
  const form = serializeData(detail, '17');
  expect(form.alternativeWorkTimings.map((row) => row.applyDefaultLocationSettings)).toEqual([
    true,
    false,
    false,
  ]);

  const sent = shiftEmployee(form, where);
  expect(sent).toMatchObject({
    resource: 'emp-12',
    start: '2024-03-21',
    end: '2024-03-21',
    day_off: 0,
    container_id: '17',
    work_timing_id: '1',
    space_id: '4',
    cost_center_id: '3',
    workplace_setting: { id: 'DEFAULT', name: 'specify additional workplaces' },
    additional_work_places: [office],
    work_timings: [{ id: '30', work_timing: day, weight: { value: '1.5', name: '1.5 Day' } }],
  });
  expect(sent.work_timings?.[0]).not.toHaveProperty('workplace_setting');
  const work = { weight: 0.5, first_half_work_timing_id: null, second_half_work_timing_id: '6' };
  expect(sent.alternativeWorkTimings).toMatchObject([
    { ...work, office_id: '4', additional_work_places: [office], additional_work_places_sign_out: [] },
    {
      ...work,
      office_id: '5',
      workplace_setting: { id: 'ANY_PLACE' },
      workplace_setting_sign_out: { id: 'ANY_PLACE' },
      additional_work_places_sign_out: [{ id: '4' }],
    },
    { ...work, office_id: '6', workplace_setting: { id: 'DEFAULT' } },
  ]);
});

test('what a shift was given before can be seen, though nobody is offered it any more', () => {
  const offered = { workTimings: [day], locations: [office], cost_centers: null };
  expect(choicesOf(offered, undefined)).toEqual({ workTimings: [day], locations: [office], costCenters: [] });

  const mill = { id: '7', name: 'Old Mill' };
  const onDayOff = { ...terms, workPlacesIn: ['4', '7', '8'] };
  const before = {
    ...detail,
    location: mill,
    alternativeTiming: [alternative],
    dayOffExceptionConfig: onDayOff,
  };
  expect(choicesOf(offered, before)).toEqual({
    workTimings: [day, alternative.work_timing, half],
    // The service doesn't tell every name.
    locations: [office, mill, { id: '8', name: '--' }],
    costCenters: [{ id: '3', name: '--' }],
  });
});

test('a day off keeps its compensation', () => {
  const form = serializeData({ ...detail, day_off: 1, dayOffExceptionConfig: terms }, '17');
  expect(shiftEmployee(form, where)).toMatchObject({
    day_off: 1,
    container_id: '17',
    work_timings: [],
    allow_work_on_day_off: true,
    day_off_exception_config: {
      id: null,
      normal_work_timing_id: '1',
      apply_compensation: 1,
      compensation_type: 'bonus',
      payment_factor_id: 2,
      compensation_quantity: 1.5,
      allow_permission: true,
      additional_work_places: ['4'],
    },
  });
});

test.each([
  ['a normal work day may count nothing', true, '0'],
  ['an exceptional shift begins with a whole day, should it become a normal one', false, '1'],
])('%s', (_, treat_as_normal, weight) => {
  const dayOffExceptionConfig = { ...terms, treat_as_normal, weight: 0 };
  expect(serializeData({ ...detail, day_off: 1, dayOffExceptionConfig }, '17').dayOffWork.weight).toBe(
    weight,
  );
});

test.each([
  [0, '0'],
  [0.75, '0.75'],
  [null, '1'],
])('a shift that is stored with a weight of %s has one of %s', (weight, shown) => {
  expect(serializeData({ ...detail, weight }, '17').weight).toBe(shown);
});

test('a shift made a day off is still the same shift, and a working day begins anew', () => {
  const free = withDayOffToggled(serializeData(detail, '17'));
  expect(shiftEmployee(free, where)).toEqual({
    ...{ resource: 'emp-12', start: where.date, end: where.date },
    day_off: 1,
    container_id: '17',
    work_timings: [],
    allow_work_on_day_off: false,
  });
  const again = withDayOffToggled({ ...free, allow_work_on_day_off: true });
  expect(again).toMatchObject({ day_off: false, work_timing: null, space_id: null, container_id: '17' });
  expect(again.allow_work_on_day_off).toBe(true);
});

test('half days that are no longer allowed on a day off are gone', () => {
  const dayOffWork = { ...noWorkOnFreeDay, treat_as_normal: true, first_half_work_timing_id: '6' };
  const form = { ...newShift, day_off: true, allow_work_on_day_off: true, dayOffWork };
  const halfOf = (allow_half_days: boolean) =>
    shiftEmployee({ ...form, dayOffWork: { ...dayOffWork, allow_half_days } }, where).day_off_exception_config
      ?.first_half_work_timing_id;
  expect([halfOf(false), halfOf(true)]).toEqual([null, '6']);
});

const workedDayOff = (work: Partial<WorkOnFreeDay>) => ({
  day_off: true,
  allow_work_on_day_off: true,
  dayOffWork: { ...newShift.dayOffWork, normal_work_timing_id: '1', ...work },
});

test.each([
  ['a new one', {}, false],
  ['without a default location', { work_timing: day }, false],
  ['with both', { work_timing: day, space_id: '4' }, true],
  [
    'an alternative without a timing',
    { work_timing: day, space_id: '4', alternativeWorkTimings: [newShiftAlternative] },
    false,
  ],
  [
    'an alternative without a default location',
    {
      work_timing: day,
      space_id: '4',
      alternativeWorkTimings: [{ ...newShiftAlternative, work_timing: '2' }],
    },
    true,
  ],
  ['a day off', { day_off: true }, true],
  ['a day off that may be worked', workedDayOff({}), true],
  ['a day off worked at no time', workedDayOff({ normal_work_timing_id: null }), false],
  ['a day off worked nowhere', workedDayOff({ employeeCanSignInFrom: null }), false],
  [
    'a day off with an alternative without a timing',
    workedDayOff({ alternativeWorkTimings: [newShiftAlternative] }),
    false,
  ],
])('%s may be sent: %o', (_, changes, isValid) => {
  expect(checkValidation({ ...newShift, ...changes })).toBe(isValid);
});

/*
 * Checks what the two serializers make of the same form, one for fixed and one for flexible hours.
 * Cases lay changes over a shared form of two days and two employees. Free days are compared as a
 * whole on fixed hours, because there it matters that nothing else is sent; the other cases look
 * only at the fields they are about.
 */
import { expect, test } from 'vitest';
import { emptyAssignment } from './assignmentForm';
import {
  type SentAssignment,
  serializeAssignmentFormData,
  serializeUpsertingFlexAssignment,
} from './assignmentInputs';

/**
 * The form holds ids and amounts as strings, while the inputs want numbers: "21" has to arrive as
 * 21, "5" as 5 and "0.5" as 0.5.
 */
const form: SentAssignment = {
  ...emptyAssignment,
  name: 'Stocktaking',
  from: '2024-03-20',
  to: '2024-03-21',
  applicableIds: ['21', '22'],
  excludedEmployees: ['23'],
  normalWorkTiming: '5',
  weight: '0.5',
  inLieuOfWorkdayRequestable: null,
};

/**
 * The type of compensation is left at its initial "bonus", so these two fields are enough for a
 * bonus of 2 days.
 */
const exceptional = { assignmentType: 'EXCEPTIONAL_SHIFT', compensationDays: '2' } as const;
/**
 * The shift is a whole object here, since its type name is sent along with its id.
 */
const inLieu = {
  ...exceptional,
  employeeCompensationType: 'request',
  inLieuOfWorkdayDate: '2024-03-13',
  inLieuOfWorkdayRequestable: { id: '7', name: 'Day shift', typename: 'Exception' },
} as const;

test('a day off and a holiday carry nothing about work', () => {
  // All that a free day sends. The cost center is there as an undefined key, which toEqual passes
  // over.
  const shared = {
    alternative_workTimings: [],
    id: null,
    name: 'Stocktaking',
    space_id: null,
    from: '2024-03-20',
    to: '2024-03-21',
    apply_on: 'employee',
    applicable_on_ids: [21, 22],
    assignment_employee_excludes: [23],
    retain_default_work_timing: 0,
    treat_as_normal: true,
  };
  // Leftovers from when the assignment was still a working day. The space must come out as null
  // although 11 was picked.
  const chosenBefore = {
    employeeCanSignInFrom: 'ANY_PLACE',
    space_id: '11',
    costCenter: { id: '1', name: 'Harbour' },
  };
  const dayOff = { ...form, ...chosenBefore, assignmentType: 'DAY_OFF' } as const;
  expect(serializeAssignmentFormData(dayOff)).toEqual(shared);
  expect(serializeAssignmentFormData({ ...form, assignmentType: 'HOLIDAY' })).toEqual({
    ...shared,
    is_holiday: true,
  });
  const flexible = serializeUpsertingFlexAssignment({ ...form, ...chosenBefore, assignmentType: 'HOLIDAY' });
  expect(flexible).toMatchObject({ retain_work_day_template: 0, is_holiday: true });
  // toMatchObject doesn't mind extra keys, so those that must be missing are checked on their own.
  expect(flexible).not.toHaveProperty('cost_center_id');
  expect(flexible).not.toHaveProperty('workplace_setting');
});

// An empty weight is sent as 1, but an exceptional shift sends 0 whatever the form holds. The
// first half timing 8 is sent only once half days are allowed; before that it goes out as null,
// though it is still in the form.
test.each<[string, Partial<SentAssignment>, object]>([
  ['a weight', {}, { weight: 0.5, normal_work_timing_id: 5, treat_as_normal: true }],
  ['no weight', { weight: '' }, { weight: 1 }],
  ['half days that are not allowed', { firstHalfWorkTiming: '8' }, { first_half_work_timing_id: null }],
  [
    'half days',
    { firstHalfWorkTiming: '8', allowEmployeesToRequestHalfDays: true },
    { first_half_work_timing_id: 8, second_half_work_timing_id: null },
  ],
  ['the own office, whatever was picked before', { space_id: '3' }, { space_id: null }],
  [
    'workplaces for signing in and out',
    { employeeCanSignInFrom: 'DEFAULT', signInSpecificWorkPlaces: ['4'], space_id: '4' },
    { space_id: '4', additional_work_places: ['4'], additional_work_places_signout: ['4'] },
  ],
  [
    'workplaces that don’t count',
    { employeeCanSignInFrom: 'ANY_PLACE', signInSpecificWorkPlaces: ['4'] },
    {
      additional_work_places: [],
      additional_work_places_signout: [],
      workplace_setting_signout: 'ANY_PLACE',
    },
  ],
  [
    'an exceptional shift with a bonus',
    { ...exceptional, payment_factor_id: 2 },
    {
      retain_default_work_timing: 1,
      weight: 0,
      assignment_absence_action: { penalise: false, compensate: true },
      assignment_compensation_configurations: [
        { type: 'bonus', payment_factor_id: 2, quantity: 2, month_year_payroll: null },
      ],
    },
  ],
  [
    'a bonus without an amount',
    { ...exceptional, compensationDays: null },
    { assignment_compensation_configurations: [] },
  ],
  [
    'a day off in lieu of a work day',
    inLieu,
    {
      assignment_compensation_configurations: [
        {
          type: 'request',
          request: { date: '13-03-2024', requestable: { requestableId: '7', requestableType: 'Exception' } },
        },
      ],
    },
  ],
])('sends %s', (_, changes, sent) => {
  // Lists are compared by length even here, so an expected empty list fails as soon as anything is
  // in it.
  expect(serializeAssignmentFormData({ ...form, ...changes })).toMatchObject(sent);
});

// Flexible hours differ on purpose: workplace 4 is sent even with "ANY_PLACE", where fixed hours
// send an empty list, and the keys for signing out are spelled "sign_out". The month of payroll is
// written day first.
test.each<[string, Partial<SentAssignment>, object]>([
  [
    'the template, its cost center, and places as they are held',
    {
      employeeCanSignInFrom: 'ANY_PLACE',
      signInSpecificWorkPlaces: ['4'],
      space_id: '3',
      costCenter: { id: '1', name: 'Harbour' },
    },
    {
      cost_center_id: '1',
      flex_work_day_template_id: 5,
      space_id: '3',
      weight: 0,
      additional_work_places: ['4'],
      additional_work_places_sign_out: ['4'],
      workplace_setting_sign_out: 'ANY_PLACE',
      link_with_prev: false,
    },
  ],
  [
    'a bonus and when it is paid',
    { ...exceptional, payable_at: '2024-04-01' },
    {
      flex_assignment_compensation_configurations: [
        { type: 'bonus', payment_factor_id: null, quantity: 2, month_year_payroll: '01-04-2024' },
      ],
    },
  ],
  [
    'no compensation',
    { ...exceptional, employeeCompensationType: null },
    { flex_assignment_compensation_configurations: [] },
  ],
])('sends %s on flexible hours', (_, changes, sent) => {
  // The timing 5 of the shared form arrives as the id of a template, because the form keeps both
  // in the same field.
  expect(serializeUpsertingFlexAssignment({ ...form, ...changes })).toMatchObject(sent);
});

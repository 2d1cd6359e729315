/*
 * Pins down the rules of the assignment form as plain function calls: what a change resets, what
 * switching the kind of hours clears, what the menus drop, which fields are at fault, and when a
 * work day can be made up for. Nearly every case lays a few fields over one shared form that has
 * no faults, so what differs in the result comes from those fields alone.
 */
import { expect, test } from 'vitest';
import { newAlternative } from '@/screens/places';
import {
  type AssignmentFormState,
  canBeInLieu,
  changed,
  emptyAssignment,
  faultsOf,
  ofOtherKind,
  withinMenus,
} from './assignmentForm';

/**
 * First and last day of the shared form, which makes it a valid range and also the single day that
 * canBeInLieu asks for.
 */
const D = '2024-03-20';

/**
 * The compensation is "leaves" and not the initial "bonus", so that a reset to the usual
 * compensation can be seen in the result.
 */
const filled: AssignmentFormState = {
  ...emptyAssignment,
  name: 'Stocktaking',
  from: D,
  to: D,
  applicableIds: ['21'],
  excludedEmployees: ['22'],
  normalWorkTiming: '1',
  weight: '1',
  employeeCompensationType: 'leaves',
};

// The columns are the name, the fields to start from, the change, and what has to follow from it.
// In the row with two days of leave, the old type is "leaves", so the 2 is cleared when the type
// goes back to a bonus. In the row after it the 2 was already a bonus and stays.
test.each<[string, Partial<AssignmentFormState>, Partial<AssignmentFormState>, Partial<AssignmentFormState>]>(
  [
    ['the first day is the last one too', { from: null, to: null }, { from: D }, { to: D }],
    ['a last day that is set stays', {}, { from: '2024-03-10' }, { from: '2024-03-10', to: D }],
    [
      'other employees',
      {},
      { applicableIds: [] },
      { excludedEmployees: [], employeeCompensationType: 'bonus' },
    ],
    ['nobody excluded any more', {}, { excludeEmployees: false }, { excludedEmployees: [] }],
    ['other groups', {}, { applyOn: 'office' }, { applicableIds: [], employeeCompensationType: 'bonus' }],
    [
      'two days of leave are no bonus of two',
      { compensationDays: '2' },
      { applicableIds: ['21', '22'] },
      { employeeCompensationType: 'bonus', compensationDays: null },
    ],
    [
      'a bonus stays one',
      { employeeCompensationType: 'bonus', compensationDays: '2' },
      { applicableIds: ['21', '22'] },
      { employeeCompensationType: 'bonus', compensationDays: '2' },
    ],
    [
      'another compensation',
      { compensationDays: '2' },
      { employeeCompensationType: 'bonus' },
      { compensationDays: null },
    ],
  ],
)('%s', (_, before, changes, after) => {
  // The changes are expected too, so a reset must not undo the field that was just set.
  expect(changed({ ...filled, ...before }, changes)).toMatchObject({ ...changes, ...after });
});

test('what belongs to one kind of hours is put back with the other', () => {
  // The shared form applies to single employees, who have one kind of hours each, so the list is
  // emptied.
  expect(ofOtherKind(filled)).toMatchObject({
    name: 'Stocktaking',
    applicableIds: [],
    normalWorkTiming: null,
  });
  // An office has employees of both kinds, so its id outlasts the switch.
  expect(ofOtherKind({ ...filled, applyOn: 'office' }).applicableIds).toEqual(['21']);
});

test('a timing stays chosen only where it is offered', () => {
  const menu = [{ id: '1' }];
  expect(withinMenus(filled, menu, []).normalWorkTiming).toBe('1');
  // Id 1 is still on the menu for half days, but the usual timing is looked up in the first menu
  // only. The weight goes with the timing.
  expect(withinMenus(filled, [], menu)).toMatchObject({ normalWorkTiming: null, weight: '' });
  // Neither 2 nor 3 is on a menu that holds only 1. Both are cleared, while the row itself stays.
  const alternativeWorkTimings = [{ ...newAlternative, work_timing: '2', second_half_work_timing: '3' }];
  const gone = { work_timing: null, second_half_work_timing: null };
  expect(withinMenus({ ...filled, alternativeWorkTimings }, menu, menu)).toMatchObject({
    alternativeWorkTimings: [gone],
  });
});

const bonus: Partial<AssignmentFormState> = {
  assignmentType: 'EXCEPTIONAL_SHIFT',
  compensateEmployees: true,
  employeeCompensationType: 'bonus',
  payment_factor_id: 2,
  compensationDays: '2.5',
};
/**
 * Signing in at chosen workplaces, with none chosen.
 */
const specific = { employeeCanSignInFrom: 'DEFAULT' };

// The columns are the name, the changes, whether hours are flexible, and the faulty fields.
test.each<[string, Partial<AssignmentFormState>, boolean, string[]]>([
  ['all there is to fill in', {}, false, []],
  ['a day that ends before it begins', { to: '2024-03-19' }, false, ['from']],
  ['no timing', { normalWorkTiming: null, weight: '' }, false, ['normalWorkTiming', 'weight']],
  ['a weight that may be two', { weight: '1,500' }, false, ['weight']],
  [
    'an alternative without a timing',
    { alternativeWorkTimings: [newAlternative] },
    false,
    ['alternativeWorkTimings'],
  ],
  ['no weight on flexible hours', { weight: '' }, true, []],
  [
    'half days',
    { allowEmployeesToRequestHalfDays: true },
    false,
    ['firstHalfWorkTiming', 'secondHalfWorkTiming'],
  ],
  ['no workplace', specific, false, ['signInSpecificWorkPlaces']],
  ['a day off, whatever was chosen before', { ...specific, assignmentType: 'DAY_OFF' }, false, []],
  [
    'a bonus of nothing',
    { ...bonus, payment_factor_id: null, compensationDays: null },
    false,
    ['payment_factor_id', 'compensationDays'],
  ],
  ['a bonus in words', { ...bonus, compensationDays: '2 days' }, false, ['compensationDays']],
  ['a bonus of 0 days', { ...bonus, compensationDays: '0' }, false, ['compensationDays']],
  ['a bonus of 2.5 of what?', { ...bonus, payment_factor_id: null }, false, ['payment_factor_id']],
  ['2 days of leave', { ...bonus, payment_factor_id: null, employeeCompensationType: 'leaves' }, false, []],
  ['a compensation that is not shown', { compensateEmployees: true }, false, []],
  [
    'a day off in lieu of none',
    { assignmentType: 'EXCEPTIONAL_SHIFT', compensateEmployees: true, employeeCompensationType: 'request' },
    false,
    ['inLieuOfWorkdayDate', 'inLieuOfWorkdayRequestable'],
  ],
])('%s', (_, changes, isFlex, fields) => {
  // The keys come in the order in which faultsOf adds them, so the expected lists have to keep
  // that order. Comparing whole lists also catches a fault too many.
  expect(Object.keys(faultsOf({ ...filled, ...changes, isFlex }))).toEqual(fields);
});

test('a work day can be made up for by one employee on one day', () => {
  expect(canBeInLieu(filled)).toBe(true);
  // From here on each line breaks one condition: a second day, a second employee, then an office
  // in place of an employee.
  expect(canBeInLieu({ ...filled, to: '2024-03-21' })).toBe(false);
  expect(canBeInLieu({ ...filled, applicableIds: ['21', '22'] })).toBe(false);
  expect(canBeInLieu({ ...filled, applyOn: 'office' })).toBe(false);
});

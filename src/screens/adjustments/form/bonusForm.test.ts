/*
 * Checks the functions behind the form without drawing it: what a choice clears, how a record
 * becomes a form, which faults are found and what is sent. The tables start from one filled form
 * or one record, and their rows state just the differences, so a new field with a default mostly
 * needs adding in one place.
 */
import { expect, test } from 'vitest';
import type { BonusRecord } from '@/api/records';
import { type BonusFormState, editedBonus, handleCheckBox, newBonus, validate } from './bonusForm';
import { serializeVariables } from './bonusInputs';

/**
 * Kept apart so that the rows for recipients can expect all three to survive: who gets it has no
 * bearing on how much.
 */
const days = { type: 2, value: '3', payroll_at: '2024-03-31' };
/**
 * Passes validate without a fault, so a row that spoils one field can expect that field alone.
 */
const filled: BonusFormState = { ...newBonus(), ...days, name: 'Help', employee: ['21', '22'] };

/**
 * A commission, so factorsOf offers it factor 1 only. The id '1' is text here and becomes the
 * number 1 in the form, while the value 50 becomes '50'.
 */
const record: BonusRecord = {
  id: '7',
  name: 'Spring sales',
  description: null,
  amount: 50,
  value: 50,
  payment_factor_id: '1',
  currency: null,
  payroll_at: '2024-03-31',
  month_year_payroll: '2024-03',
  payment_status: 'Unpaid',
  createdBy: null,
  created_at: null,
  updated_at: null,
  user: {
    id: '21',
    name: 'Mona',
    manager: null,
    copied_managers: null,
    office: null,
    profile_picture: null,
  },
  cost_center: { id: '4', name: 'Harbour' },
  files: [],
  isCommission: 1,
};

// The form starts with factor 2. Pressing 2 again keeps '3' and the day; a commission drops the
// factor; a policy keeps it but loses the value and the day. The last row chooses the target that
// is set already, so both employees stay.
test.each<[string, Parameters<typeof handleCheckBox>[1], Partial<BonusFormState>]>([
  ['another factor', { type: 1 }, { type: 1, value: '', payroll_at: null }],
  ['the factor that is chosen already', { type: 2 }, {}],
  ['a policy', { bonus_deduction_type: 'POLICY' }, { type: 2, value: '', payroll_at: null }],
  ['a commission', { bonusType: 'commission' }, { type: null, value: '', payroll_at: null }],
  ['an office', { applied_on: 'offices' }, { ...days, employee: [] }],
  ['employees, as before', { applied_on: 'employee' }, { ...days, employee: ['21', '22'] }],
])('choosing %s clears what it makes impossible', (_, choice, changes) => {
  expect(handleCheckBox(filled, choice)).toEqual({ ...filled, ...choice, ...changes });
});

test.each([
  ['another factor', { type: 2 }, { type: 2, value: '' }],
  ['the same factor', { type: 1 }, {}],
])('%s of a record that is edited keeps its day', (_, choice, changes) => {
  // isCommission is 0 so that factor 2 is possible too. The form has the id '7', and that is why
  // withoutTerms keeps 2024-03-31 while the value is cleared.
  const form = editedBonus({ ...record, isCommission: 0 });
  expect(handleCheckBox(form, choice)).toEqual({ ...form, ...changes });
});

test('a factor that is no longer offered is not chosen unseen', () => {
  // This commission counts in factor 2, which factorsOf filters out. find gives undefined and type
  // becomes null, so the user has to choose.
  expect(editedBonus({ ...record, payment_factor_id: '2' }).type).toBeNull();
});

// Without a type, neither the day nor the value is reported, which is why an empty form has three
// faults. By policy, validate returns before name, type and value; a leftover factor 1 without a
// day still adds payroll_at.
test.each<[string, Partial<BonusFormState>, string[]]>([
  ['nothing', { ...newBonus() }, ['employee', 'name', 'type']],
  ['no amount', { value: '0' }, ['value']],
  ['an amount that can be read in two ways', { value: '1,500' }, ['value']],
  ['an amount with a word', { value: '12 h' }, ['value']],
  ['an amount in Arabic digits', { value: '١٢٫٥' }, []],
  ['a policy without anything', { ...newBonus(), bonus_deduction_type: 'POLICY' }, ['employee']],
  [
    'a policy after a factor',
    { ...newBonus(), bonus_deduction_type: 'POLICY', type: 1 },
    ['employee', 'payroll_at'],
  ],
  ['an office that is not chosen', { applied_on: 'offices', employee: [] }, ['offices']],
])('a form with %s', (_, changes, faults) => {
  // Sorted, so the order in which validate finds faults doesn't matter, but the expected names
  // must be in alphabetical order.
  expect(Object.keys(validate({ ...filled, ...changes })).sort()).toEqual(faults);
});

const shared = {
  id: null,
  name: 'Help',
  user_id: ['21', '22'],
  department_id: null,
  office_id: null,
  payroll_at: '2024-03-31',
  description: '',
  cost_center_id: null,
  files: [],
};
/**
 * The employee list is empty here, as handleCheckBox leaves it when offices are chosen.
 */
const ofOffice: BonusFormState = { ...filled, applied_on: 'offices', offices: '3', employee: [] };

// The same office form gives user_id null for a bonus by policy but [] for a deduction by policy.
// A correction sends the single id '21' and not a list.
test.each([
  ['a bonus', filled, true, { ...shared, payment_factor_id: 2, value: '3', isCommission: 0 }],
  [
    'a bonus by policy',
    { ...ofOffice, bonus_deduction_type: 'POLICY', policy: '9' } as const,
    true,
    { ...shared, user_id: null, office_id: '3', policy_id: '9', isCommission: 0 },
  ],
  ['a deduction', filled, false, { ...shared, payment_factor_id: 2, value: '3', policy_id: null }],
  [
    'a deduction by policy',
    { ...ofOffice, bonus_deduction_type: 'POLICY', policy: '9', payroll_at: null } as const,
    false,
    { ...shared, name: null, user_id: [], office_id: '3', policy_id: '9', payroll_at: null },
  ],
  [
    'an edited commission',
    editedBonus(record),
    true,
    {
      ...shared,
      id: '7',
      name: 'Spring sales',
      user_id: '21',
      cost_center_id: '4',
      payment_factor_id: 1,
      value: '50',
      isCommission: 1,
    },
  ],
])('%s is sent as the service knows it', (_, form, isBonus, input) => {
  // Exactly one of the two inputs is filled, and isBonus says which.
  expect(serializeVariables(form, isBonus)).toEqual({
    isBonus,
    bonusInput: isBonus ? input : null,
    deductionInput: isBonus ? null : input,
  });
});

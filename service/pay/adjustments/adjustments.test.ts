/*
 * Checks bonuses and deductions from the outside, by sending the application's own documents to a
 * running service, and then looks at the records that the company keeps. Each test gets a new
 * company and service, so numbering starts again at 1 and a test can name its first record '1'.
 * Only the last test calls the calculation directly.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import {
  deleteBonusMutation,
  getMyBonusQuery,
  upsertBonusMutation,
  usersBonusQuery,
} from '@/api/documents/pay';
import { askAs } from '../../asking';
import { instantOf } from '../../clock';
import { makePerson, type Person } from '../../company';
import { type Service, startService } from '../../start';
import { testCompany } from '../../testCompany';
import { adjustmentsOf, amountOf, DAYS, FIXED_AMOUNT, HOURS } from './adjustments';

const manager = makePerson({ id: '2', name: 'Hala', rights: ['ADD_EDIT_DELETE_BONUSES_DEDUCTIONS'] });
const viewer = makePerson({ id: '3', name: 'Omar', rights: ['VIEW_EMPLOYEE_BONUSES_DEDUCTIONS'] });
const partner = makePerson({ id: '4', name: 'Laila', rights: ['BUSINESS_PARTNER_PRIVILEGES'] });
/**
 * Mona and Sami are under Hala, Nour is not. Sami and Nour share office 3, so the same office
 * means one person to Hala and two to the business partner.
 */
const mona = makePerson({ id: '5', name: 'Mona', managerId: '2' });
const sami = makePerson({ id: '6', name: 'Sami', managerId: '2', officeId: '3' });
const other = makePerson({ id: '7', name: 'Nour', officeId: '3' });

let service: Service;

beforeEach(async () => {
  const company = testCompany([manager, viewer, partner, mona, sami, other]);
  // February is paid and the clock stands in March, so the sample bonus, due on 2024-03-31, can
  // still be changed.
  company.paidUntil = '2024-02-29';
  service = await startService({ company, now: () => instantOf('2024-03-20 08:05:00') });
});

afterEach(() => service.close());

const bonus = { user_id: ['5'], name: 'Help', payment_factor_id: 1, value: '50', payroll_at: '2024-03-31' };

/**
 * Gives back whatever the service said: the message of an answer, else the reason of an error,
 * else its validation by field. Tests can so compare a success and a refusal in the same way.
 */
async function gives(input: object, who: Person = manager) {
  const { data, errors } = await askAs(service, who)(upsertBonusMutation, {
    isBonus: true,
    bonusInput: { ...bonus, ...input },
  });
  return data?.upsert_bonus?.message ?? errors?.[0]?.extensions.reason ?? errors?.[0]?.extensions.validation;
}

const recipients = () => adjustmentsOf(service.company).map(({ personId }) => personId);

test('only who has the right changes anything, and only for those whom it reaches', async () => {
  expect(await gives({}, viewer)).toBe('You do not have the right to do this');
  // One person out of reach refuses the whole request: Mona, who is within reach, gets nothing
  // either, as the empty list below shows.
  expect(await gives({ user_id: ['5', '7'] })).toBe('You do not have the right to do this');
  expect(recipients()).toEqual([]);
  expect(await gives({ user_id: ['5', '6'] })).toBe('Saved successfully');
  expect(await gives({ user_id: null, office_id: 3 })).toBe('Saved successfully');
  expect(await gives({ user_id: null, office_id: 3 }, partner)).toBe('Saved successfully');
  // The first save adds 5 and 6, Hala's office only 6, and the partner's office 6 and 7.
  expect(recipients()).toEqual(['5', '6', '6', '6', '7']);
});

test.each([
  ['a policy that is none', { payment_factor_id: undefined, policy_id: 99 }, ['input.policy_id']],
  ['no date', { payroll_at: null }, ['input.payroll_at']],
  ['no amount', { value: 0 }, ['input.value']],
])('%s is refused at its field', async (_, input, fields) => {
  // `Object` lets the keys be read even if nothing came back, so that a wrong outcome fails the
  // comparison instead of throwing.
  expect(Object.keys(Object(await gives(input)))).toEqual(fields);
});

test('what is paid stays, and nothing is added to it', async () => {
  expect(await gives({ payroll_at: '2024-02-29' })).toBe('The payroll of this month is paid already');
  await gives({});
  // Moving the paid date makes the saved bonus a paid one; nothing is written to the record
  // itself.
  service.company.paidUntil = '2024-03-31';
  expect(await gives({ id: '1', value: '500' })).toBe('It is paid already');
  const { data } = await askAs(service, manager)(deleteBonusMutation, { id: '1', isBonus: true });
  expect(data?.delete_bonus?.status).toBe('fail');
  const mine = await askAs(service, mona)(getMyBonusQuery, { isBonus: true });
  // The amount is still 50, so the refused change to 500 left no trace.
  expect(mine.data?.profile?.bonuses).toMatchObject([{ amount: 50, payment_status: 'Paid' }]);
});

// Both records get the id '1', since each kind counts for itself. Deleting must therefore go by
// kind as well as id.
test('a deduction and a bonus of the same number are two records', async () => {
  await gives({});
  const ask = askAs(service, manager);
  await ask(upsertBonusMutation, {
    isBonus: false,
    deductionInput: { ...bonus, payment_factor_id: undefined, policy_id: 1 },
  });
  await ask(deleteBonusMutation, { id: '1', isBonus: false });
  expect(adjustmentsOf(service.company)).toMatchObject([{ id: '1', kind: 'bonus' }]);
});

test('lists what the filter leaves, newest first', async () => {
  await gives({ name: 'First' });
  await gives({ name: 'Sales', isCommission: 1 });
  await gives({ name: 'Next month', payroll_at: '2024-04-30' });
  await gives({ name: 'Last' });
  const { data } = await askAs(service, viewer)(usersBonusQuery, { isBonus: true, rows: 20 });
  // The right to view is not enough: Omar has nobody under him, so his list is empty rather than
  // refused.
  expect(data?.usersBonus?.data).toEqual([]);
  const asked = { status: 'un_paid', from: '2024-03-01', to: '2024-03-31', isCommission: 0 };
  const found = await askAs(service, partner)(usersBonusQuery, {
    isBonus: true,
    rows: 20,
    bonus_input: asked,
  });
  // 'Sales' drops out as a commission and 'Next month' by its date. The other two come in the
  // reverse of the order in which they were saved.
  expect(found.data?.usersBonus?.data?.map((row) => row?.name)).toEqual(['Last', 'First']);
});

// A day is 1,000 / 30, so 1.5 days make 50. An hour is an eighth of that, about 4.17, so two make
// 8.33.
test.each([
  [FIXED_AMOUNT, 12.345, 12.35],
  [DAYS, 1.5, 50],
  [HOURS, 2, 8.33],
])('in unit %s %s make %s of a salary of 1,000', (factorId, value, amount) => {
  expect(amountOf({ factorId, value }, 1000)).toBe(amount);
});

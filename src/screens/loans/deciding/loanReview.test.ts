import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { LoanRequest } from '@/api/records';
import { movedTo } from '../plan/installments';
import { approvalInput, divided, faultsOf, questionOf, reviewOf } from './loanReview';

beforeAll(() => void vi.setSystemTime('2026-01-20T08:05:00'));
afterAll(() => void vi.useRealTimers());

const req: LoanRequest = {
  id: '3',
  employee: null,
  status: '2',
  name: 'Car',
  amount: 1000,
  notes: null,
  canCancel: null,
  canAccept: null,
  canReject: null,
  pendingAcceptors: [],
  layerApproval: [],
  installments_number: null,
  installments: null,
  starting_from: null,
  granted_on: null,
  include_payroll: null,
  currency_id: null,
};

test('divides a loan without rounding, month by month', () => {
  const form = { ...reviewOf(req), starting_from: '2024-01-31' };
  expect(divided({ ...form, count: 4 }).installments).toEqual(
    ['2024-01-31', '2024-02-29', '2024-03-29', '2024-04-29'].map((payment_date) => ({
      id: null,
      amount: 250,
      payment_date,
    })),
  );
  expect(divided({ ...form, count: 3 }).installments[0]?.amount).toBe(1000 / 3);
  expect(divided(form)).toBe(form);
  expect(divided({ ...reviewOf(req), count: 3 }).installments).toEqual([]);
});

test('a request that nobody has touched is sent as it came', () => {
  expect(approvalInput(req, reviewOf({ ...req, amount: null }))).toEqual({
    request_id: '3',
    user_id: undefined,
    name: 'Car',
    notes: null,
    amount: '',
    currency_id: null,
    granted_on: '',
    starting_from: '',
    include_payroll: false,
    installments: [],
  });
});

test('a loan needs a start, and parts that are made of it', () => {
  const form = reviewOf(req);
  expect(faultsOf(form)).toMatchObject({
    starting_from: 'This Field Is Required.',
    installments_no: 'you should create at least one installment',
  });
  expect(faultsOf({ ...form, count: 3, starting_from: '2025-12-31' })).toMatchObject({
    starting_from: undefined,
    installments_no: 'please generate installments',
  });
});

test.each([
  ['a month apart', '2026-01-31', '2016-01-31 2016-02-29 2016-03-29', '2026-01-31 2026-02-28 2026-03-28'],
  [
    'the last one agreed',
    '2026-01-31',
    '2025-12-15 2026-01-15 2026-06-30',
    '2026-01-31 2026-02-28 2026-06-30',
  ],
  [
    'the first one agreed',
    '2026-01-31',
    '2025-12-20 2026-01-15 2026-03-01',
    '2026-01-31 2026-02-28 2026-03-01',
  ],
  ['two parts', '2026-01-31', '2025-12-20 2026-01-20', '2026-01-31 2026-02-28'],
  [
    'on the last day of each month',
    '2026-02-28',
    '2026-01-31 2026-02-28 2026-03-31 2026-04-30',
    '2026-02-28 2026-03-28 2026-04-28 2026-05-28',
  ],
  [
    'every second month',
    '2026-03-01',
    '2026-01-01 2026-03-01 2026-05-01',
    '2026-03-01 2026-05-01 2026-07-01',
  ],
  ['over the new year', '2026-12-31', '2026-11-30 2026-12-30 2027-01-30', '2026-12-31 2027-01-31 2027-02-28'],
  ['earlier', '2026-02-01', '2026-05-01 2026-06-10 2026-07-10', '2026-02-01 2026-06-10 2026-07-10'],
  ['without a day', '2026-01-31', '2026-01-15  2026-03-15', '2026-01-31 2026-02-28 2026-03-15'],
])('the parts of a plan keep their step when its start moves: %s', (_, start, days, moved) => {
  const rows = days.split(' ').map((payment_date) => ({ id: null, amount: 200, payment_date }));
  const present = movedTo(start, rows);
  expect(present.map(({ payment_date }) => payment_date).join(' ')).toBe(moved);
});

test('each row needs an amount and a day', () => {
  const form = reviewOf(req);
  const rows = ['', '0.004', '12 h', 5].map((amount) => ({ id: null, amount, payment_date: '' }));
  const missing = 'This Field Is Required.';
  expect(faultsOf({ ...form, installments: rows })).toMatchObject({
    'installments[0].amount': missing,
    'installments[1].amount': missing,
    'installments[2].amount': 'Enter one number, such as 1500 or 12.50',
    'installments[3].amount': undefined,
    'installments[3].payment_date': missing,
  });
});

const started = 'The first installment was due on 31 Dec 2025.';
const sum = 'The installments add up to';

test.each([
  ['thirds that nobody rounds', '1000', [1000 / 3, 1000 / 3, 1000 / 3], '2026-02-01', undefined],
  ['rounded thirds', '1000', ['333.33', '333.33', '333.33'], '2026-01-01', undefined],
  ['interest', '1000', [550, 550], '2026-02-01', `${sum} 1100.00, but the loan is 1000.00.`],
  ['a few cents too much', '1000', [500, '500.05'], '2026-02-01', `${sum} 1000.05, but the loan is 1000.00.`],
  ['a loan that was granted earlier', '1000', [1000], '2025-12-31', started],
  [
    'both',
    '9000',
    [500, 500],
    '2025-12-31',
    `${sum} 1000.00, but the loan is 9000.00. The first one was due on 31 Dec 2025.`,
  ],
])('asks before an unusual plan is approved, once: %s', (_, amount, parts, payment_date, told) => {
  const installments = parts.map((part) => ({ id: null, amount: part, payment_date }));
  const form = { ...reviewOf(req), amount, installments, currency_id: '1', granted_on: '2025-12-01' };
  expect(Object.values(faultsOf({ ...form, starting_from: payment_date })).filter(Boolean)).toEqual([]);
  expect(questionOf(form)).toBe(told && `${told} Approve all the same?`);
});

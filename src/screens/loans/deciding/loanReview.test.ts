import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { LoanRequest } from '@/api/records';
import { movedTo } from '../plan/installments';
import { approvalInput, divided, faultsOf, reviewOf } from './loanReview';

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

test('a plan is made, and begins no earlier than this month', () => {
  const form = { ...reviewOf(req), starting_from: '2025-12-31' };
  expect(faultsOf(form)).toMatchObject({
    starting_from: 'Choose a day from this month on',
    installments_no: 'you should create at least one installment',
  });
  expect(faultsOf({ ...form, count: 3, starting_from: '2026-01-01' })).toMatchObject({
    starting_from: undefined,
    installments_no: 'please generate installments',
  });
});

test('the parts follow their start, unless they have days of their own', () => {
  const { installments } = divided({ ...reviewOf(req), starting_from: '2016-01-31', count: 2 });
  const daysOf = (rows: typeof installments) => rows.map(({ payment_date }) => payment_date);
  expect(daysOf(movedTo('2026-01-31', '2016-01-31', installments))).toEqual(['2026-01-31', '2026-02-28']);
  expect(movedTo('2026-01-31', '', installments)).toBe(installments);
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

test.each([
  ['thirds that nobody rounds', '1000', [1000 / 3, 1000 / 3, 1000 / 3], undefined],
  ['rounded thirds', '1000', ['333.33', '333.33', '333.33'], undefined],
  ['another amount than the plan was made for', '9000', [500, 500], 'up to 1000.00, but the loan is 9000.00'],
  ['a few cents too much', '1000', [500, '500.05'], 'up to 1000.05, but the loan is 1000.00'],
  ['a part that can’t be read', '1000', [500, '1,000'], undefined],
])('a plan pays the loan back: %s', (_, amount, parts, fault) => {
  const installments = parts.map((part) => ({ id: null, amount: part, payment_date: '2026-02-01' }));
  const { installments: told } = faultsOf({ ...reviewOf(req), amount, installments });
  expect(told).toEqual(fault && `The installments add ${fault}`);
});

import { expect, test } from 'vitest';
import type { LoanRequest } from '@/api/records';
import { approvalInput, divided, faultsOf, reviewOf } from './loanReview';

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
  expect(divided(form, 4).installments).toEqual(
    ['2024-01-31', '2024-02-29', '2024-03-29', '2024-04-29'].map((payment_date) => ({
      id: null,
      amount: 250,
      payment_date,
    })),
  );
  expect(divided(form, 3).installments[0]?.amount).toBe(1000 / 3);
  expect(divided(form, 0)).toBe(form);
  expect(divided(reviewOf(req), 3).installments).toEqual([]);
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

test('each row needs an amount and a day', () => {
  const form = reviewOf(req);
  const rows = ['', '0', '12 h', 5].map((amount) => ({ id: null, amount, payment_date: '' }));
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

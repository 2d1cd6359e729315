import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { withOneMore } from '../plan/installments';
import { emptyRequest, faultsOf, generated, type LoanRequestForm, requestInput } from './loanRequest';

beforeAll(() => void vi.setSystemTime('2026-01-20T08:05:00'));
afterAll(() => void vi.useRealTimers());

const row = { id: null, amount: 0, payment_date: '2026-01-20' };

const planned = (amount: string, rows: number, starting_from: string | null = '2026-01-15') => ({
  ...emptyRequest,
  name: 'Car',
  amount,
  starting_from,
  installments: Array.from({ length: rows }, () => row),
});

test.each([
  [
    'what is left over goes into the last part',
    '1000',
    '2026-01-15',
    [333, 333, 334],
    ['01-15', '02-15', '03-15'],
  ],
  ['a shortened day stays short', '1000', '2026-01-31', [333, 333, 334], ['01-31', '02-28', '03-28']],
  ['less than one for each', '2', '2026-01-15', [0, 0, 2], ['01-15', '02-15', '03-15']],
  ['only the whole amount is paid back', '1500.75', '2026-01-15', [750, 750], ['01-15', '02-15']],
])('%s', (_, amount, start, amounts, days) => {
  const { installments, isGenerated } = generated(planned(amount, amounts.length, start));
  expect(installments).toEqual(
    amounts.map((part, place) => ({ id: null, amount: part, payment_date: `2026-${days[place]}` })),
  );
  expect(isGenerated).toBe(true);
});

test.each([
  ['rows', planned('1000', 0)],
  ['a start', planned('1000', 2, null)],
  ['an amount', planned('', 2)],
  ['a readable amount', planned('1,500', 2)],
])('without %s there is no plan', (_, form) => {
  expect(generated(form)).toBe(form);
});

const missing = 'This Field Is Required.';
const noPlan = 'please generate installments';
const noRows = 'you should create at least one installment';
const past = 'Choose a day from this month on';

const cases: [string, LoanRequestForm, boolean, Record<string, string>][] = [
  ['no plan at all', planned('1000', 0, null), true, {}],
  ['a plan from end to end', generated(planned('1000', 2)), true, {}],
  ['a start without rows', planned('1000', 0), true, { installments: noRows }],
  ['rows that were not generated', planned('1000', 2), true, { installments: noPlan }],
  ['rows without a start', planned('1000', 2, null), true, { installments: noPlan, starting_from: missing }],
  [
    'nothing at all',
    emptyRequest,
    true,
    { name: missing, amount: missing, installments: noRows, starting_from: missing },
  ],
  ['a part of one', { ...planned('1500.75', 0, null) }, false, { amount: 'Enter a whole number' }],
  ['nothing, by somebody who may not plan', emptyRequest, false, { name: missing, amount: missing }],
  [
    'a mistyped year',
    generated(planned('1000', 1, '2016-01-15')),
    true,
    { starting_from: past, 'installments[0].payment_date': past },
  ],
  [
    'a part that can’t be read',
    { ...planned('9', 1), isGenerated: true, installments: [{ ...row, amount: '12 h' }] },
    true,
    { 'installments[0].amount': 'Enter one number, such as 1500 or 12.50' },
  ],
  [
    'an amount that was changed after the plan was made',
    { ...generated(planned('1000', 2)), amount: '9000' },
    true,
    { installments: 'The installments add up to 1000.00, but the loan is 9000.00' },
  ],
];

test('one more part is due a month after the last one', () => {
  const { installments } = generated(planned('1000', 2, '2026-01-31'));
  const days = withOneMore(withOneMore(installments)).map(({ payment_date }) => payment_date);
  expect(days).toEqual(['2026-01-31', '2026-02-28', '2026-03-28', '2026-04-28']);
});

test.each(cases)('says what is wrong with %s', (_, form, mayPlan, faults) => {
  expect(faultsOf(form, mayPlan)).toEqual(faults);
});

test('sends a plan only for those who may propose one', () => {
  const form = generated(planned('1500', 1));
  const plain = { name: 'Car', notes: null, amount: 1500 };
  expect(requestInput(form, false)).toEqual(plain);
  expect(requestInput(form, true)).toEqual({
    ...plain,
    starting_from: '2026-01-15',
    installments: [{ id: null, amount: 1500, payment_date: '2026-01-15' }],
  });
});

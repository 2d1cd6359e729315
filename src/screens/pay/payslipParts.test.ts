import { expect, test } from 'vitest';
import { type Payslip, payslipParts } from './payslipParts';

const nothing: Payslip = {
  user: null,
  date: null,
  base_salary: 6000,
  allowances: null,
  bonuses: null,
  overtime: 0,
  claims: null,
  gross_salary: 6000,
  penalties: null,
  social: 0,
  medical: null,
  taxes: 0,
  deductions: null,
  deductibles: [],
  currency: { id: '1', name: 'US Dollar', symbol: '$' },
  net_salary: 6000,
  loans: [],
  installments: [],
  taxSettlement: null,
  unpaid: 0,
};

/** Each part in one line: title and amount, then its entries. */
const told = (changes: Partial<Payslip>) =>
  payslipParts({ ...nothing, ...changes }, (key) => key.toUpperCase())
    .slice(1, -1)
    .map(({ title, amount = '', entries = [] }) =>
      [`${title} ${amount}`, ...entries.map((entry) => `${entry.label} ${entry.amount}`)].join(' | '),
    );

const item = (name: string, amount: number) => ({ name, amount });

const settled = (year: string, value: number) => ({
  start: `${year}-01-01`,
  end: `${year}-12-31`,
  year,
  value,
});

test('a payslip always begins with the base salary as it is sent, and ends with the net salary', () => {
  const ends = payslipParts({ ...nothing, base_salary: 6000.5 }, String);
  expect(ends.map(({ title, amount }) => [title, amount])).toEqual([
    ['Base Salary', '6000.5'],
    ['net salary', '$6000.00'],
  ]);
});

test.each<[Partial<Payslip>, string[]]>([
  [
    { allowances: [item('Transport', 400.1), item('Meals', 0.2)] },
    ['allowances $ 400.30 | Transport 400.10 | Meals 0.20', 'gross salary $ 6000.00'],
  ],
  [{ overtime: 12.5 }, ['overtime 12.50', 'gross salary $ 6000.00']],
  [{ claims: [{ reason: 'Taxi', amount: 7 }] }, ['claims $ 7.00 | Taxi $ 7.00', 'gross salary $ 6000.00']],
  [
    {
      penalties: [
        { reason: 'Late', amount: 10 },
        { reason: 'late', amount: 1 },
        { reason: 'Late', amount: 5.5 },
      ],
    },
    ['penalties $ 16.50 | LATE $15.50 | LATE $1.00'],
  ],
  [{ taxes: 600 }, ['insurances and taxes $ 600.00 | TAXES $600.00']],
  [
    {
      loans: [{ ...item('Car', 900), currencySymbol: '€' }],
      installments: [{ id: '1', loanName: 'Car', amount: 90, currencySymbol: null }],
    },
    ['loans  | CAR € 900.00', 'installments $ 90.00 | CAR 90.00'],
  ],
  [
    { unpaid: 200, deductibles: [item('Parking', 30)] },
    ['unpaid leaves $ 200.00', 'Other deductibles $ 30.00 | PARKING $30.00'],
  ],
  [{ taxSettlement: settled('2023', 80) }, ['tax settlements  | 2023 $ -80.00']],
  [
    { taxSettlement: [settled('2023', 80), null, settled('2022', -12.5)] },
    ['tax settlements  | 2023 $ -80.00 | 2022 $ 12.50'],
  ],
  [{ taxSettlement: [] }, []],
  [{ taxSettlement: { start: null, end: null, year: null, value: null } }, []],
])('%o', (changes, lines) => {
  expect(told(changes)).toEqual(lines);
});

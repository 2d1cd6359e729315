/*
 * Pins down how a payroll's start, its external management and its parts are read from details
 * that arrive as JSON strings.
 */
import { expect, test, vi } from 'vitest';
import {
  detailsOf,
  isManagedExternlly,
  normalizeChildPayroll,
  type PayrollRecord,
  periodStart,
} from './payroll';

const payroll = (changes: Partial<PayrollRecord>): PayrollRecord => ({
  payable_amount: 4500,
  paid_at: '2024-02-29',
  ...changes,
});

const february = '{"FROM":"2024-02-01","TOTAL":"2000.5","IS_COMMISSION":1}';
const external = '{"FROM":"2024-02-15","MANAGEMENT_TYPE":"External"}';

// A list of details outweighs `config_type`, and a payroll is external only if no readable detail
// says otherwise, which holds for an empty list too. Broken JSON, 'null' and null are skipped.
test.each<[Partial<PayrollRecord>, string | undefined, boolean]>([
  [{ details: null }, '2024-03-20', false],
  [{ details: null, config_type: 'External' }, '2024-03-20', true],
  [{ details: [] }, undefined, true],
  [{ details: [february], config_type: 'External' }, '2024-02-01', false],
  [{ details: [external, external] }, '2024-02-15', true],
  [{ details: [external, february] }, '2024-02-15', false],
  [{ details: ['{"FROM":', 'null', null, february] }, '2024-02-01', false],
  [{ from: '2024-02-10' }, '2024-02-10', false],
])('the payroll %o begins on %s, managed elsewhere: %s', (changes, from, isExternal) => {
  // A payroll with null details begins on the present day, so the clock has to stand still at
  // 2024-03-20.
  vi.setSystemTime('2024-03-20T10:00:00');
  expect(periodStart(payroll(changes))).toBe(from);
  expect(isManagedExternlly(payroll(changes))).toBe(isExternal);
  vi.useRealTimers();
});

// The part takes its amount, start and commission mark from the detail, and only the payment day
// from the whole.
test('a part keeps the payment day of its payroll', () => {
  const whole = payroll({ details: [february], config_type: 'External' });
  expect(detailsOf(whole).map((detail) => normalizeChildPayroll(whole, detail))).toEqual([
    { payable_amount: '2000.5', paid_at: '2024-02-29', from: '2024-02-01', is_commission: 1 },
  ]);
});

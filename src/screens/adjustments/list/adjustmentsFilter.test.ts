/*
 * Checks that showing loosens a filter just enough for a sent record to appear and leaves the
 * other choices alone. Each row names the filter's choices, the details in which the record
 * differs from sent, and the fields that are expected to change.
 */
import { expect, test } from 'vitest';
import { type AdjustmentsFilter, everybodys, showing } from './adjustmentsFilter';

const sent = {
  isBonus: true,
  isCommission: 0,
  employees: ['21'],
  payroll_at: '2024-03-31',
  isNew: true,
} as const;
const march = everybodys({ from: '2024-03-01', to: '2024-03-31' });

// In the last row the 30th of April lies after the end of March, so to moves there and from stays
// at the 1st.
test.each<
  [string, Partial<AdjustmentsFilter>, Partial<Parameters<typeof showing>[1]>, Partial<AdjustmentsFilter>]
>([
  ['that fits', { user_id: '21', status: 'un_paid' }, {}, {}],
  ['of somebody else', { user_id: '22' }, {}, { user_id: null }],
  ['for a whole office', { user_id: '21' }, { employees: [] }, { user_id: null }],
  ['below what is paid', { status: 'paid' }, {}, { status: null }],
  ['of another kind', {}, { isCommission: 1 }, { isCommission: 1 }],
  ['of another month', {}, { payroll_at: '2024-04-30' }, { to: '2024-04-30' }],
])('a record %s shows in the list once it was sent', (_, chosen, details, changed) => {
  const filter = { ...march, ...chosen };
  expect(showing(filter, { ...sent, employees: [...sent.employees], ...details })).toEqual({
    ...filter,
    ...changed,
  });
});

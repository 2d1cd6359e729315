import { including, type Month } from '@/foundation/time';
import type { SentAdjustment } from '../adjustmentEntries';

/** What the list of the employees' bonuses and deductions can be narrowed down by. */
export interface AdjustmentsFilter {
  user_id: string | null;
  status: string | null;
  /** Days, "YYYY-MM-DD". */
  from: string;
  to: string;
  /** 1 for commissions; deductions are never any. */
  isCommission: 0 | 1;
}

/** Everybody's of a month. */
export const everybodys = (month: Month): AdjustmentsFilter => ({
  user_id: null,
  status: null,
  ...month,
  isCommission: 0,
});

/** The filter without what would hide a record that was just sent. */
export const showing = (filter: AdjustmentsFilter, sent: SentAdjustment): AdjustmentsFilter => ({
  ...filter,
  ...(sent.payroll_at && including(filter, sent.payroll_at)),
  // Nothing can be changed that is paid already.
  status: filter.status === 'paid' ? null : filter.status,
  user_id:
    sent.employees.length > 0 && sent.employees.every((id) => id === filter.user_id) ? filter.user_id : null,
  isCommission: sent.isBonus ? sent.isCommission : filter.isCommission,
});

const ROWS = 20;

/** What `usersBonusQuery` is asked for. */
export function listVariables(isBonus: boolean, filter: AdjustmentsFilter) {
  const { isCommission, ...ofBoth } = filter;
  return {
    isBonus,
    rows: ROWS,
    bonus_input: isBonus ? { ...ofBoth, isCommission } : null,
    deductions_input: isBonus ? null : ofBoth,
  };
}

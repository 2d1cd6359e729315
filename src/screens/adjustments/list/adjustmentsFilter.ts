import { thisMonth } from '@/foundation/time';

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

/** Everybody's of the month of a day. */
export const wholeMonth = (day: string): AdjustmentsFilter => ({
  user_id: null,
  status: null,
  ...thisMonth(day),
  isCommission: 0,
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

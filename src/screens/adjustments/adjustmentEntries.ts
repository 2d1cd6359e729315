import { entriesOf } from '@/components/form/entries';
import type { BonusFormState } from './form/bonusForm';

/** The list shows what was saved. */
export interface SentAdjustment {
  isBonus: boolean;
  isCommission: 0 | 1;
  /** Nobody in particular where it is for all of a department or an office. */
  employees: string[];
  /** "YYYY-MM-DD" */
  payroll_at: string | null;
  isNew: boolean;
}

export const adjustments = entriesOf<BonusFormState, SentAdjustment>('adjustment');

/** Bonuses and deductions are numbered apart. */
export const kindOf = (isBonus: boolean) => (isBonus ? 'Bonus' : 'Deduction');

/** What names a record among both kinds. */
export const editsOf = (isBonus: boolean, id: string | null) => `${kindOf(isBonus)} ${id}`;

import { textKey } from '@/foundation/i18n';
import type { AdjustmentsFilter } from './adjustmentsFilter';

const bonus = textKey('bonus');
const deductions = textKey('deductions');

/** The user's own, by whether they are of bonuses. */
export const ownTabs = [
  { value: true, label: bonus },
  { value: false, label: deductions },
];

/** The employees': there commissions are listed apart. */
export const employeesTabs = [
  { value: 'bonus', label: bonus },
  { value: 'commission', label: textKey('Commission') },
  { value: 'deductions', label: deductions },
] as const;

export type EmployeesTab = (typeof employeesTabs)[number]['value'];

/** The button that adds another one to what the tab lists. */
export const addTitles: Record<EmployeesTab, string> = {
  bonus: textKey('add new bonus'),
  commission: textKey('add new commission'),
  deductions: textKey('add new deduction'),
};

export function tabOf(isBonus: boolean, { isCommission }: AdjustmentsFilter): EmployeesTab {
  if (!isBonus) return 'deductions';
  return isCommission ? 'commission' : 'bonus';
}

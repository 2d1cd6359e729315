/*
 * Holds the wording in which the bonus form and the deduction form differ. The components pick one
 * half by isBonus and read the same keys from either, so both halves must have the same shape.
 */
import { textKey } from '@/foundation/i18n';
import type { BonusFormState } from './bonusForm';

interface FormTexts {
  newTitle: string;
  editTitle: string;
  /**
   * value is stored in the form and compared with 'POLICY' elsewhere; only label is wording.
   */
  types: { value: BonusFormState['bonus_deduction_type']; label: string }[];
  name: string;
  /**
   * Heads the payroll day, and is drawn only for a policy.
   */
  section: string;
  description: string;
}

/** In which the two forms differ. */
export const formTexts: Record<'bonus' | 'deduction', FormTexts> = {
  bonus: {
    newTitle: textKey('add new bonus'),
    editTitle: textKey('edit bonus'),
    types: [
      { value: 'CUSTOM', label: textKey('Custom Policy') },
      { value: 'POLICY', label: textKey('bonus policy') },
    ],
    name: textKey('Bonus Name'),
    section: textKey('bonus'),
    description: textKey('Enter bonus describtion'),
  },
  deduction: {
    newTitle: textKey('add new deduction'),
    editTitle: textKey('edit deduction'),
    types: [
      { value: 'CUSTOM', label: textKey('Custom Deduction') },
      { value: 'POLICY', label: textKey('Policy Deduction') },
    ],
    name: textKey('Deductions Name'),
    section: textKey('deduction'),
    description: textKey('Enter deduction describtion'),
  },
};

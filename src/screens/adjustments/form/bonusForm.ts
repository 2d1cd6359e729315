import { isAlike } from '@/api/alike';
import type { BonusRecord } from '@/api/records';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { moneyFault, numberIn } from '@/foundation/amounts';
import { BonusTypes } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';

/** For whom it is. */
export type Target = 'employee' | 'departments' | 'offices';

/** A bonus or a deduction while it is being filled in. */
export interface BonusFormState {
  /** Of the record that is edited. */
  id: string | null;
  /** Given by hand, or by a rule of the company. */
  bonus_deduction_type: 'CUSTOM' | 'POLICY';
  policy: string | null;
  bonusType: 'bonus' | 'commission';
  name: string | null;
  applied_on: Target;
  /** Only one in a record that is edited. */
  employee: string[];
  departments: string | null;
  offices: string | null;
  /** What the value counts: the id of a payment factor. */
  type: number | null;
  /** As typed. */
  value: string;
  /** "YYYY-MM-DD" */
  payroll_at: string | null;
  description: string;
  costCenter: string | null;
  /** New ones. */
  files: AttachmentItem[];
  /** How many files the service has; they stay there. */
  stored: number;
}

type BonusField = Exclude<
  keyof BonusFormState,
  'id' | 'bonus_deduction_type' | 'bonusType' | 'applied_on' | 'stored'
>;

const FIXED_AMOUNT = 1;
export const DAYS = 2;

/** A commission is always an amount of money. */
export const factorsOf = (bonusType: BonusFormState['bonusType']) =>
  BonusTypes.filter(({ id }) => bonusType === 'bonus' || id === FIXED_AMOUNT);

export const newBonus = (bonusType: BonusFormState['bonusType'] = 'bonus'): BonusFormState => ({
  id: null,
  bonus_deduction_type: 'CUSTOM',
  policy: null,
  bonusType,
  name: null,
  applied_on: 'employee',
  employee: [],
  departments: null,
  offices: null,
  type: null,
  value: '',
  payroll_at: null,
  description: '',
  costCenter: null,
  files: [],
  stored: 0,
});

export function editedBonus(record: BonusRecord): BonusFormState {
  const isCommission = 'isCommission' in record && isAlike(record.isCommission, true);
  const bonusType = isCommission ? 'commission' : 'bonus';
  const factor = factorsOf(bonusType).find(({ id }) => id === Number(record.payment_factor_id));
  return {
    ...newBonus(),
    id: record.id,
    bonusType,
    name: record.name,
    employee: record.user?.id ? [record.user.id] : [],
    type: factor?.id ?? null,
    value: String(record.value ?? ''),
    payroll_at: record.payroll_at,
    description: record.description ?? '',
    costCenter: record.cost_center?.id ?? null,
    stored: withoutGaps(record.files).length,
  };
}

/** A number says nothing in another unit; the day stays in a record that is edited. */
const withoutTerms = (form: BonusFormState) => ({ value: '', payroll_at: form.id ? form.payroll_at : null });

export type Choice = Partial<
  Pick<BonusFormState, 'applied_on' | 'bonusType' | 'bonus_deduction_type' | 'type'>
>;

/** What is chosen already clears nothing when it is pressed again. */
const isMade = (form: BonusFormState, choice: Choice) =>
  Object.entries(choice).every(([field, value]) => Reflect.get(form, field) === value);

/** Applies a choice among a few, which makes others impossible. */
export function handleCheckBox(form: BonusFormState, choice: Choice): BonusFormState {
  if (isMade(form, choice)) return form;
  const { applied_on } = choice;
  if (applied_on) {
    return {
      ...form,
      applied_on,
      employee: applied_on === 'employee' ? form.employee : [],
      departments: applied_on === 'departments' ? form.departments : null,
      offices: applied_on === 'offices' ? form.offices : null,
    };
  }
  return { ...form, ...(choice.bonusType && { type: null }), ...choice, ...withoutTerms(form) };
}

const REQUIRED = textKey('This Field is required');

/** What is missing, or can't be read. */
export function validate(form: BonusFormState): Partial<Record<BonusField, string>> {
  const { applied_on, type, value, payroll_at } = form;
  const errors: Partial<Record<BonusField, string>> = {};
  if (form[applied_on] === null || form[applied_on].length === 0) errors[applied_on] = REQUIRED;
  // A factor that was chosen before the policy still asks for the day.
  if (type !== null && !payroll_at) errors.payroll_at = REQUIRED;
  if (form.bonus_deduction_type === 'POLICY') return errors;

  if (!form.name) errors.name = REQUIRED;
  if (type === null) errors.type = textKey('Please Select an Option');
  else if (!value.trim() || numberIn(value) === 0) errors.value = REQUIRED;
  else if (moneyFault(value)) errors.value = moneyFault(value);
  return errors;
}

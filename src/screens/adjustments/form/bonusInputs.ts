/*
 * Turns the form into the variables of the mutation that saves it. Fields common to both kinds
 * come first, then either the policy or the factor with its value; isBonus decides which input
 * receives them, and the other is null.
 */
import type { upsertBonusMutation } from '@/api/documents/pay';
import type { VariablesOf } from '@/api/graphql';
import { plainNumber } from '@/foundation/amounts';
import type { BonusFormState } from './bonusForm';

type Variables = VariablesOf<typeof upsertBonusMutation>;

/** What the service is sent; a policy says itself how much it is. */
export function serializeVariables(form: BonusFormState, isBonus: boolean): Variables {
  const { id, employee, policy } = form;
  const isPolicy = form.bonus_deduction_type === 'POLICY';
  const people = form.applied_on === 'employee' ? employee : null;
  // With an id, user_id is one id, such as '21'; a new form sends the list, or null for a
  // department or an office.
  const shared = {
    id,
    name: form.name,
    user_id: id ? employee[0] : people,
    department_id: form.departments,
    office_id: form.offices,
    payroll_at: form.payroll_at,
    description: form.description,
    cost_center_id: form.costCenter,
    files: form.files,
  };
  const terms = isPolicy
    ? { policy_id: policy }
    : { payment_factor_id: form.type, value: plainNumber(form.value) };

  if (isBonus) {
    const isCommission = form.bonusType === 'bonus' ? 0 : 1;
    return { isBonus, bonusInput: { ...shared, ...terms, isCommission }, deductionInput: null };
  }
  // Spread last below, so by policy it replaces the name and user_id from shared.
  const ofPolicy = isPolicy ? { name: null, user_id: employee } : { policy_id: null };
  return { isBonus, bonusInput: null, deductionInput: { ...shared, ...terms, ...ofPolicy } };
}

import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { upsertBonusMutation } from '@/api/documents/pay';
import { successOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { plainNumber } from '@/foundation/amounts';
import { readProfile } from '@/foundation/session';
import { including, thisMonth } from '@/foundation/time';
import { kindOf } from '../adjustmentEntries';
import { everybodys, listVariables } from '../list/adjustmentsFilter';
import { adjustmentsOn, type ListedAdjustment, lookUpAdjustment } from '../lookUpAdjustment';
import type { BonusFormState } from './bonusForm';
import { serializeVariables } from './bonusInputs';

/** The list in which a new record will stand. */
function listOf({ employee, payroll_at: day, bonusType }: BonusFormState, isBonus: boolean) {
  const month = thisMonth();
  const filter = everybodys(day ? including(month, day) : month);
  const [user_id = null] = employee;
  return listVariables(isBonus, { ...filter, user_id, isCommission: bonusType === 'bonus' ? 0 : 1 });
}

async function save(form: BonusFormState, isBonus: boolean) {
  const { data } = await client.mutate({
    mutation: upsertBonusMutation,
    variables: serializeVariables(form, isBonus),
  });
  return successOf(data?.upsert_bonus ?? data?.upsert_deduction);
}

/** Saves a new one, once; answers what the service says to it, where that has arrived. */
export async function sendBonus(attempts: Attempts, form: BonusFormState, isBonus: boolean) {
  const { offices, payroll_at, type, value } = form;
  const [employee] = form.employee;
  const isPolicy = form.bonus_deduction_type === 'POLICY';
  const answer = await sendNew(attempts, {
    send: () => save(form, isBonus),
    list: () => adjustmentsOn(1, listOf(form, isBonus)),
    entered: form,
    isSent: (record) =>
      saysWhatWasSent(
        [record.createdBy?.id, readProfile()?.id],
        // For whom it is, and when, says only what was chosen.
        [record.user?.id, employee ?? record.user?.id],
        [record.user?.office?.id, offices ?? record.user?.office?.id],
        [record.payroll_at, payroll_at ?? record.payroll_at],
        // How much a policy gives only the service knows.
        [record.payment_factor_id, isPolicy ? record.payment_factor_id : type],
        [record.value, isPolicy ? record.value : plainNumber(value)],
      ),
  });
  return 'message' in answer ? answer.message : null;
}

/** What a record says once a form is saved. */
const saidAfter = ({ files, stored, value, ...form }: BonusFormState) => ({
  ...form,
  value: plainNumber(value),
  stored: stored + files.length,
});

/** The same for changes to a record. Sent twice, they would add its new files twice. */
export async function correctBonus(
  known: Known<BonusFormState>,
  corrected: ListedAdjustment,
  form: BonusFormState,
) {
  const { isBonus } = corrected.listed;
  const answer = await sendChange(known, {
    of: [kindOf(isBonus), form.id],
    lookUp: () => lookUpAdjustment(corrected, form.payroll_at),
    isDone: (present) => isAlike(saidAfter(present), saidAfter(form)),
    send: () => save(form, isBonus),
  });
  return answer === true ? null : answer.message;
}

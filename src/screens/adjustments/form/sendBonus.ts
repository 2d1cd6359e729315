import { client } from '@/api/client';
import { upsertBonusMutation } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import type { BonusRecord } from '@/api/records';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { numberIn } from '@/foundation/amounts';
import { readProfile } from '@/foundation/session';
import { adjustmentsAmong, textNow, textOf } from '../adjustmentsNow';
import type { BonusFormState } from './bonusForm';
import { serializeVariables } from './bonusInputs';

/** The records among which a new one will stand. The service may list the present month only, unless a day is named. */
function recordsLike({ employee, payroll_at: day, bonusType }: BonusFormState, isBonus: boolean) {
  const [user_id = null] = employee;
  const payroll = day ? { from: day, to: day } : {};
  return adjustmentsAmong(isBonus, { user_id, ...payroll, isCommission: bonusType === 'bonus' ? 0 : 1 });
}

/** Whether a record says what was entered: for whom, how much and when. */
function saysTheSame(form: BonusFormState, { user, payroll_at, payment_factor_id, value }: BonusRecord) {
  const [employee] = form.employee;
  const isForThem =
    (!employee || user?.id === employee) && (!form.offices || user?.office?.id === form.offices);
  const isThen = !form.payroll_at || payroll_at === form.payroll_at;
  // How much a policy gives only the service knows.
  const isAsMuch =
    form.bonus_deduction_type === 'POLICY' ||
    (Number(payment_factor_id) === form.type && value === numberIn(form.value));
  return isForThem && isThen && isAsMuch;
}

async function save(form: BonusFormState, isBonus: boolean) {
  const { data } = await client.mutate({
    mutation: upsertBonusMutation,
    variables: serializeVariables(form, isBonus),
  });
  return recordOf(data?.upsert_bonus ?? data?.upsert_deduction);
}

/** Saves a new one, once for each form that is opened; answers what the service says to it, where that has arrived. */
export async function sendBonus(attempts: Attempts, form: BonusFormState, isBonus: boolean) {
  const maker = readProfile()?.id;
  const answer = await sendNew(attempts, {
    send: () => save(form, isBonus),
    list: () => recordsLike(form, isBonus),
    entered: form,
    isSent: (record) => record.createdBy?.id === maker && saysTheSame(form, record),
  });
  return 'message' in answer ? answer.message : null;
}

/** The same for changes to a record. Sent twice, they would add its new files twice. */
export async function correctBonus(
  known: Known<string | null>,
  record: BonusRecord,
  form: BonusFormState,
  isBonus: boolean,
) {
  const entered = textOf(form, (record.files?.length ?? 0) + form.files.length);
  const answer = await sendChange(known, {
    send: () => save(form, isBonus),
    // One that is gone is no longer as it was shown.
    lookUp: async () => (await textNow(isBonus, record, form.payroll_at)) ?? null,
    isDone: (present) => present === entered,
  });
  return answer === true ? null : answer.message;
}

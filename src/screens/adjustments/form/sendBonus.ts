import { client } from '@/api/client';
import { upsertBonusMutation, usersBonusQuery } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import type { BonusRecord } from '@/api/records';
import { ChangedMeanwhile } from '@/api/sendEdit';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { numberIn } from '@/foundation/amounts';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type BonusFormState, editedBonus } from './bonusForm';
import { serializeVariables } from './bonusInputs';

const EVERYTHING = 9999;

/** The records among which the sent one will stand: those of an employee, or of a group's payroll. */
async function recordsLike(form: BonusFormState, isBonus: boolean) {
  const [user_id = null] = form.employee;
  const day = form.payroll_at;
  const filter = user_id || !day ? { user_id } : { from: day, to: day };
  const isCommission = form.bonusType === 'bonus' ? 0 : 1;
  const { usersBonus, usersDeductions } = await askService(usersBonusQuery, {
    isBonus,
    rows: EVERYTHING,
    page: 1,
    bonus_input: isBonus ? { ...filter, isCommission } : null,
    deductions_input: isBonus ? null : filter,
  });
  return withoutGaps<BonusRecord>(isBonus ? usersBonus?.data : usersDeductions?.data);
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

/** A record that is edited, while its form is open. */
export interface EditedRecord {
  opened: BonusRecord;
  /** When it was changed last, as far as the form knows: before it was opened, or by its own attempts. */
  versions: Set<BonusRecord['updated_at']>;
}

/** The record as it stands now: whoever edits it may want to give it to another employee, or to make it a commission. */
async function presentVersions({ opened }: EditedRecord, form: BonusFormState, isBonus: boolean) {
  const before = editedBonus(opened);
  const isMoved = before.employee[0] !== form.employee[0] || before.bonusType !== form.bonusType;
  const lists = await Promise.all(
    (isMoved ? [before, form] : [form]).map((one) => recordsLike(one, isBonus)),
  );
  return lists.flat().filter(({ id }) => id === form.id);
}

/** Saves it, also a new one only once; answers what the service says to it, where that has arrived. */
export async function sendBonus(
  attempts: Attempts,
  form: BonusFormState,
  isBonus: boolean,
  edited?: EditedRecord,
) {
  const maker = readProfile()?.id;
  let isOutdated = false;
  const answer = await sendNew(attempts, {
    send() {
      if (isOutdated) throw new ChangedMeanwhile();
      return save(form, isBonus);
    },
    async list() {
      if (!edited) return recordsLike(form, isBonus);
      const present = await presentVersions(edited, form, isBonus);
      isOutdated = !present.some(({ updated_at }) => edited.versions.has(updated_at));
      // Each change of a record makes another version of it.
      return present.map((record) => ({ ...record, id: `${record.id} ${record.updated_at}` }));
    },
    entered: form,
    isSent(record) {
      if (!edited) return record.createdBy?.id === maker && saysTheSame(form, record);
      const isOwn = saysTheSame(form, record);
      if (isOwn) edited.versions.add(record.updated_at);
      return isOwn;
    },
  });
  return 'message' in answer ? answer.message : null;
}

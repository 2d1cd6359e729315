import { usersBonusQuery } from '@/api/documents/pay';
import type { BonusRecord } from '@/api/records';
import { askService } from '@/components/answers/askService';
import { numberIn } from '@/foundation/amounts';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type BonusFormState, editedBonus } from './form/bonusForm';

const EVERYTHING = 9999;

/** Bonuses and deductions are numbered apart. */
export const kindOf = (isBonus: boolean) => (isBonus ? 'Bonus' : 'Deduction');

interface Among {
  user_id?: string | null;
  from?: string;
  to?: string;
  /** Deductions are never any. */
  isCommission?: 0 | 1;
}

/** All bonuses or deductions of an employee, or of a day. */
export async function adjustmentsAmong(isBonus: boolean, { isCommission = 0, ...filter }: Among) {
  const { usersBonus, usersDeductions } = await askService(usersBonusQuery, {
    isBonus,
    rows: EVERYTHING,
    page: 1,
    bonus_input: isBonus ? { ...filter, isCommission } : null,
    deductions_input: isBonus ? null : filter,
  });
  return withoutGaps<BonusRecord>(isBonus ? usersBonus?.data : usersDeductions?.data);
}

/** All that a record says, or is to say, and with how many files. */
export const textOf = (form: BonusFormState, files: number) =>
  JSON.stringify({ ...form, value: numberIn(form.value), files });

export const textOfRecord = (record: BonusRecord) => textOf(editedBonus(record), record.files?.length ?? 0);

/**
 * What a record says now. It may be somebody else's by then, or a commission, and the service may list one month only: where the
 * employee's list doesn't have it, those of its own day do, or of another `day` to which it may have been moved.
 */
export async function textNow(isBonus: boolean, record: BonusRecord, day = record.payroll_at) {
  const isIt = ({ id }: BonusRecord) => id === record.id;
  const isCommission = 'isCommission' in record && record.isCommission ? 1 : 0;
  const own = await adjustmentsAmong(isBonus, { user_id: record.user?.id, isCommission });
  const found = own.find(isIt) ?? (await adjustmentsOn(isBonus, [record.payroll_at, day])).find(isIt);
  return found && textOfRecord(found);
}

async function adjustmentsOn(isBonus: boolean, days: (string | null)[]) {
  const kinds = isBonus ? ([0, 1] as const) : ([0] as const);
  const asked = [...new Set(days)].flatMap((day) =>
    day ? kinds.map((isCommission) => ({ from: day, to: day, isCommission })) : [],
  );
  return (await Promise.all(asked.map((among) => adjustmentsAmong(isBonus, among)))).flat();
}

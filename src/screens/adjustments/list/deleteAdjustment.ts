import { client } from '@/api/client';
import { deleteBonusMutation } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import type { BonusRecord } from '@/api/records';

/** A record under what names it: bonuses and deductions are numbered apart. */
export interface ChosenAdjustment {
  __typename: 'Bonus' | 'Deduction';
  id: string;
  record: BonusRecord;
}

/** Throws the reason of a refusal. */
export async function deleteAdjustment({ __typename, id }: ChosenAdjustment) {
  const variables = { id, isBonus: __typename === 'Bonus' };
  const { data } = await client.mutate({ mutation: deleteBonusMutation, variables });
  recordOf(data?.delete_bonus ?? data?.delete_deduction);
}

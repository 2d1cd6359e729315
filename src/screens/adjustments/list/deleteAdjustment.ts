import { client } from '../../../api/client';
import { deleteBonusMutation } from '../../../api/documents/pay';
import { recordOf } from '../../../api/errors';

/** What names a record: bonuses and deductions are numbered apart. */
export interface AdjustmentKey {
  __typename: 'Bonus' | 'Deduction';
  id: string;
  /** Whose it is, to be told where it can't be deleted. */
  name: string;
}

/** Throws the reason of a refusal. */
export async function deleteAdjustment({ __typename, id }: AdjustmentKey) {
  const variables = { id, isBonus: __typename === 'Bonus' };
  const { data } = await client.mutate({ mutation: deleteBonusMutation, variables });
  recordOf(data?.delete_bonus ?? data?.delete_deduction);
}

import { client } from '@/api/client';
import { deleteBonusMutation } from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import type { BonusRecord } from '@/api/records';
import { sendChange } from '@/api/sendChange';
import { textNow, textOfRecord } from '../adjustmentsNow';

/** A record under what names it. */
export interface ChosenAdjustment {
  __typename: 'Bonus' | 'Deduction';
  id: string;
  record: BonusRecord;
}

/** Deletes a record as it was shown. Throws the reason of a refusal. */
export function deleteAdjustment({ __typename, id, record }: ChosenAdjustment) {
  const isBonus = __typename === 'Bonus';
  return sendChange(
    { shown: textOfRecord(record) },
    {
      lookUp: () => textNow(isBonus, record),
      isDone: (present) => present === undefined,
      async send() {
        const { data } = await client.mutate({ mutation: deleteBonusMutation, variables: { id, isBonus } });
        return recordOf(data?.delete_bonus ?? data?.delete_deduction);
      },
    },
  );
}

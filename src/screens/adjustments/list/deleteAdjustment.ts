/*
 * Deletes a bonus or deduction through sendChange, which gets the record as it was shown, a way to
 * look it up again and the mutation itself. Kind and id name the record, while listed says which
 * list it was shown in.
 */
import { client } from '@/api/client';
import { deleteBonusMutation } from '@/api/documents/pay';
import { successOf } from '@/api/errors';
import { sendChange } from '@/api/sendChange';
import { adjustments, editsOf } from '../adjustmentEntries';
import { editedBonus } from '../form/bonusForm';
import { type ListedAdjustment, lookUpAdjustment } from '../lookUpAdjustment';

/** A record under what names it. */
export interface ChosenAdjustment extends ListedAdjustment {
  __typename: 'Bonus' | 'Deduction';
  id: string;
}

/** Deletes a record as it was shown. Throws the reason of a refusal. */
export function deleteAdjustment(chosen: ChosenAdjustment) {
  const { __typename, id, record, listed } = chosen;
  // Runs before anything is sent and isn't taken back here if the deletion is refused.
  adjustments.forget(editsOf(listed.isBonus, id));
  return sendChange(
    { shown: editedBonus(record) },
    {
      of: [__typename, id],
      lookUp: () => lookUpAdjustment(chosen),
      isDone: () => false,
      removes: true,
      // The answer stands under delete_bonus or delete_deduction; whichever is there goes to
      // successOf.
      async send() {
        const variables = { id, isBonus: listed.isBonus };
        const { data } = await client.mutate({ mutation: deleteBonusMutation, variables });
        return successOf(data?.delete_bonus ?? data?.delete_deduction);
      },
    },
  );
}

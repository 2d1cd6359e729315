import { isAlike } from '@/api/alike';
import { client } from '@/api/client';
import {
  applyFlexPenaltiesMutation,
  applyPenaltiesMutation,
  editFlexPenaltyMutation,
  editPenaltyMutation,
  employeesPenaltiesQuery,
} from '@/api/documents/pay';
import type { VariablesOf } from '@/api/graphql';
import { Gone, lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { isApplied, isFlex, keyOf, type PenaltyRecord } from './penalty';

/** What the list that shows a penalty was asked for. */
export type PenaltiesAsked = VariablesOf<typeof employeesPenaltiesQuery>['input'];

/** What others may change of a penalty. */
const termsOf = (penalty: PenaltyRecord) => ({
  quantity: penalty.quantity,
  unit: penalty.quantity_unit?.toLowerCase(),
  isApplied: isApplied(penalty),
});

/** In its list, else among all or those of its employee: one that was turned stands under another tab, and one of nothing is left out. */
function termsNow(penalty: PenaltyRecord, asked: PenaltiesAsked) {
  const all = { ...asked, applied: 'all', skip_zero_penalties: false };
  const lists = [asked, { ...all, emp_id: penalty.employee?.user?.id }, all];
  const found = lookInLists(
    lists.map((input) => async (page: number) => {
      const { hrPenalties } = await askService(employeesPenaltiesQuery, { page, input });
      return hrPenalties;
    }),
    (one) => keyOf(one) === keyOf(penalty),
    shownPageOf(penalty),
  );
  return readFound(found, termsOf);
}

async function turned(penalty: PenaltyRecord) {
  const variables = { id: penalty.id };
  if (isFlex(penalty)) {
    const { data } = await client.mutate({ mutation: applyFlexPenaltiesMutation, variables });
    return data?.switch_apply_flag_per_flex;
  }
  const { data } = await client.mutate({ mutation: applyPenaltiesMutation, variables });
  return data?.switch_apply_flag;
}

/**
 * Applies a penalty, or no longer does. The service turns it to whatever it isn't: where somebody else has done the same in that
 * moment, the opposite has come of it, and that is thrown.
 */
export function switchPenalty(penalty: PenaltyRecord, asked: PenaltiesAsked) {
  const shown = termsOf(penalty);
  return sendChange(
    { shown },
    {
      of: ['penalty', keyOf(penalty)],
      lookUp: () => termsNow(penalty, asked),
      isDone: (present) => present.isApplied !== shown.isApplied,
      async send() {
        const answer = await turned(penalty);
        if (answer && isApplied(answer) !== shown.isApplied) return;
        // The answer may tell how it was before: the list knows.
        const present = await termsNow(penalty, asked).catch(() => undefined);
        if (!present || present instanceof Gone || present.isApplied !== shown.isApplied) return;
        throw new Error(
          localizeFns(
            shown.isApplied
              ? textKey('Somebody else had stopped it already, so it is applied again')
              : textKey('Somebody else had applied it already, so it is no longer applied'),
          ),
        );
      },
    },
  );
}

interface Amount {
  quantity_unit: string;
  quantity: number | null;
}

/** Changes how much a penalty takes. */
export function editPenalty(
  penalty: PenaltyRecord,
  asked: PenaltiesAsked,
  { quantity_unit, quantity }: Amount,
) {
  const shown = termsOf(penalty);
  return sendChange(
    { shown },
    {
      of: ['penalty', keyOf(penalty)],
      lookUp: () => termsNow(penalty, asked),
      isDone: (present) => isAlike(present, { ...shown, quantity, unit: quantity_unit }),
      send: () =>
        client.mutate({
          mutation: isFlex(penalty) ? editFlexPenaltyMutation : editPenaltyMutation,
          variables: { input: { id: penalty.id, quantity_unit, quantity } },
        }),
    },
  );
}

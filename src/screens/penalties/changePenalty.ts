import { client } from '@/api/client';
import {
  applyFlexPenaltiesMutation,
  applyPenaltiesMutation,
  editFlexPenaltyMutation,
  editPenaltyMutation,
  employeesPenaltiesQuery,
} from '@/api/documents/pay';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isFlex, type PenaltyRecord } from './penalty';

/** What others may change of a penalty. */
const termsOf = ({ quantity, quantity_unit, apply_flag }: PenaltyRecord) => ({
  quantity,
  unit: quantity_unit?.toLowerCase(),
  isApplied: apply_flag === true,
});

/** Among all penalties of the employee on its day. */
async function termsNow({ __typename, id, date, employee }: PenaltyRecord) {
  const { hrPenalties } = await askService(employeesPenaltiesQuery, {
    page: 1,
    input: {
      applied: 'all',
      emp_id: employee?.user?.id,
      dateRange: date ? { from: date, to: date } : undefined,
      skip_zero_penalties: false,
    },
  });
  const present = withoutGaps(hrPenalties?.data).find(
    (one) => one.id === id && one.__typename === __typename,
  );
  return present && termsOf(present);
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
export function switchPenalty(penalty: PenaltyRecord) {
  const shown = termsOf(penalty);
  return sendChange(
    { shown },
    {
      lookUp: () => termsNow(penalty),
      isDone: (present) => present?.isApplied === !shown.isApplied,
      async send() {
        const { apply_flag } = (await turned(penalty)) ?? {};
        if (apply_flag !== shown.isApplied) return;
        throw new Error(
          localizeFns(
            apply_flag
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
export function editPenalty(penalty: PenaltyRecord, { quantity_unit, quantity }: Amount) {
  const shown = termsOf(penalty);
  return sendChange(
    { shown },
    {
      lookUp: () => termsNow(penalty),
      isDone: (present) =>
        present?.quantity === quantity &&
        present.unit === quantity_unit &&
        present.isApplied === shown.isApplied,
      send: () =>
        client.mutate({
          mutation: isFlex(penalty) ? editFlexPenaltyMutation : editPenaltyMutation,
          variables: { input: { id: penalty.id, quantity_unit, quantity } },
        }),
    },
  );
}

import { client } from '../../../api/client';
import { pettyCashesQuery, upsertExpenseMutation } from '../../../api/documents/pay';
import { recordOf } from '../../../api/errors';
import { type Attempts, sendNew } from '../../../api/sendNew';
import { type LastAttempt, sendOnce } from '../../../api/sendOnce';
import { askService } from '../../../components/answers/askService';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { PettyCashMovement } from '../ledger/movements';
import type { expenseInput } from './expenseForm';

type Input = ReturnType<typeof expenseInput>;

async function send(input: Input) {
  const { data } = await client.mutate({ mutation: upsertExpenseMutation, variables: { input } });
  return recordOf(data?.add_or_update_petty_cash);
}

/** The movements of the same kind and day. */
async function movementsLike({ emp_id, office_id, type, date }: Input) {
  const day = date.slice(0, 10);
  const input = { emp_id, office_id, type: [type], from: day, to: day };
  const { petty_cashes } = await askService(pettyCashesQuery, { page: 1, emp_id, input });
  return withoutGaps(petty_cashes?.data);
}

const saysWhatWasSent = (row: PettyCashMovement, input: Input) =>
  row.amount === Number(input.amount) &&
  row.incurred_at === input.date &&
  row.currency?.id === input.currency_id &&
  (row.category?.id ?? null) === input.category_id;

export const sendExpense = (attempts: Attempts, input: Input) =>
  sendNew(attempts, {
    send: () => send(input),
    list: () => movementsLike(input),
    isSent: (row) => saysWhatWasSent(row, input),
    entered: input,
  });

/** Sent twice, a change would add its new photos twice. */
export const sendChange = (last: LastAttempt, input: Input, storedFiles: number) =>
  sendOnce(last, {
    send: () => send(input),
    isDone: async () =>
      (await movementsLike(input)).some(
        (row) =>
          row.id === input.id &&
          row.details === input.details &&
          row.files?.length === storedFiles + input.files.length &&
          saysWhatWasSent(row, input),
      ),
  });

import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import {
  deletePettyCashAttachmentFileMutation,
  pettyCashesQuery,
  upsertExpenseMutation,
} from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import { Gone, lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { type LastAttempt, sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { plainNumber } from '@/foundation/amounts';
import { including, type Month, thisMonth } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ledgerOf, type PettyCashMovement, type StoredFile } from '../ledger/movements';
import type { Owner } from '../useOwner';
import { type ExpenseForm, expenseInput, formOf } from './expenseForm';

async function send(input: ReturnType<typeof expenseInput>) {
  const { data } = await client.mutate({ mutation: upsertExpenseMutation, variables: { input } });
  return recordOf(data?.add_or_update_petty_cash);
}

const movementsIn = (owner: Owner, days: Month) => async (page: number) =>
  (await askService(pettyCashesQuery, { page, ...ledgerOf(owner, days) })).petty_cashes;

/** Records a new expense, once. */
export function sendExpense(attempts: Attempts, form: ExpenseForm, owner: Owner) {
  const input = expenseInput(form, owner);
  const day = input.date.slice(0, 10);
  const isOfDay = (row: PettyCashMovement) =>
    saysWhatWasSent(
      [row.amount, input.amount],
      [row.incurred_at?.slice(0, 10), day],
      [row.currency?.id, input.currency_id],
      [row.category?.id, input.category_id],
    );
  return sendNew(attempts, {
    send: () => send(input),
    list: () => movementsIn(owner, including(thisMonth(), day))(1),
    isSent: (row) => isOfDay(row) && saysWhatWasSent([row.incurred_at, input.date]),
    // The picker proposes the present minute.
    isLike: isOfDay,
    entered: input,
  });
}

/** A movement, and where somebody has found it. */
export interface ListedMovement {
  movement: PettyCashMovement;
  owner: Owner;
  /** The days that the ledger shows. */
  days: Month;
}

/** Looks for a movement in the ledger, and on the day that it may have been moved to. */
function lookUp({ movement, owner, days }: ListedMovement, movedTo = movement.incurred_at) {
  const day = movedTo?.slice(0, 10);
  const lists = [days, ...(day ? [{ from: day, to: day }] : [])].map((among) => movementsIn(owner, among));
  return lookInLists(lists, ({ id }) => id === movement.id, shownPageOf(movement));
}

/** What a movement says once a form is saved. */
const saidAfter = ({ files, stored, amount, ...form }: ExpenseForm) => ({
  ...form,
  amount: plainNumber(amount),
  photos: stored.length + files.length,
});

/** Saves what was changed of a movement as it was shown. Sent twice, it would add its new photos twice. */
export const correctExpense = (known: Known<ExpenseForm>, listed: ListedMovement, form: ExpenseForm) =>
  sendChange(known, {
    of: ['petty cash', listed.movement.id],
    lookUp: () => readFound(lookUp(listed, form.date), formOf),
    isDone: (present) => isAlike(saidAfter(present), saidAfter(form)),
    send: () => send(expenseInput(form, listed.owner, listed.movement)),
  });

/** Deletes a stored photo. Answers those that are left, which the next save begins with. */
export async function deleteReceipt(
  known: Known<ExpenseForm>,
  last: LastAttempt,
  listed: ListedMovement,
  file: StoredFile,
) {
  const answer = await sendOnce(last, {
    async send() {
      const variables = { input: { pettyCashId: listed.movement.id, file_id: file.id } };
      const { data } = await client.mutate({ mutation: deletePettyCashAttachmentFileMutation, variables });
      return recordOf(data?.delete_petty_cash_file);
    },
    async isDone() {
      const present = await readFound(lookUp(listed), formOf);
      return present instanceof Gone || (present && !present.stored.includes(file.id));
    },
  });
  const told = answer === true ? undefined : answer.files;
  const stored = told
    ? withoutGaps(told).map(({ id }) => id)
    : known.shown.stored.filter((id) => id !== file.id);
  known.shown = { ...known.shown, stored };
  return stored;
}

import { client } from '@/api/client';
import {
  deletePettyCashAttachmentFileMutation,
  pettyCashesQuery,
  upsertExpenseMutation,
} from '@/api/documents/pay';
import { recordOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { type LastAttempt, sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { PettyCashMovement, StoredFile } from '../ledger/movements';
import type { Owner } from '../useOwner';
import { type ExpenseForm, expenseInput, formOf } from './expenseForm';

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

/** All that a movement says, and with how many files. */
const textOf = (input: Input, files: number) =>
  JSON.stringify({ ...input, amount: Number(input.amount), details: input.details || null, files });

const asItIs = (row: PettyCashMovement, owner: Owner, files = row.files?.length ?? 0) =>
  textOf(expenseInput(formOf(row), owner, row), files);

interface Change {
  movement: PettyCashMovement;
  storedFiles: number;
  form: ExpenseForm;
  owner: Owner;
}

/** What an open form knows of the movement that it changes. */
export type KnownMovement = Known<string | null | undefined>;

/** Deletes a stored photo. Answers the files that are left, or true where only a look tells that it is gone. */
export const deleteReceipt = (
  last: LastAttempt,
  movement: PettyCashMovement,
  file: StoredFile,
  owner: Owner,
) =>
  sendOnce(last, {
    async send() {
      const variables = { input: { pettyCashId: movement.id, file_id: file.id } };
      const { data } = await client.mutate({ mutation: deletePettyCashAttachmentFileMutation, variables });
      return withoutGaps(recordOf(data?.delete_petty_cash_file).files);
    },
    async isDone() {
      const rows = await movementsLike(expenseInput(formOf(movement), owner, movement));
      const present = rows.find(({ id }) => id === movement.id);
      return present !== undefined && !withoutGaps(present.files).some(({ id }) => id === file.id);
    },
  });

/** Sent twice, a change would add its new photos twice. */
export function correctExpense(known: KnownMovement, { movement, storedFiles, form, owner }: Change) {
  const input = expenseInput(form, owner, movement);
  const entered = textOf(input, storedFiles + input.files.length);
  known.shown ??= asItIs(movement, owner, storedFiles);

  return sendChange(known, {
    send: () => send(input),
    isDone: (present) => present === entered,
    async lookUp() {
      // It may have been moved to another day already.
      const days = new Set([movement.incurred_at ?? input.date, input.date].map((date) => date.slice(0, 10)));
      const rows = await Promise.all([...days].map((date) => movementsLike({ ...input, date })));
      const present = rows.flat().find(({ id }) => id === movement.id);
      // One that is gone is no longer as it was shown.
      return present ? asItIs(present, owner) : null;
    },
  });
}

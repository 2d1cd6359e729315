import dayjs from 'dayjs';
import type { AttachmentItem } from '@/components/attachments/attachments';
import { amountFault, MISSING } from '@/components/form/amountFault';
import { entriesOf } from '@/components/form/entries';
import { plainNumber } from '@/foundation/amounts';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { PettyCashMovement, StoredFile } from '../ledger/movements';
import type { Owner } from '../useOwner';

export interface ExpenseForm {
  category_id: string | null;
  sub_category_id: string | null;
  /** As typed. */
  amount: string;
  currency_id: string | null;
  /** "YYYY-MM-DD HH:mm:ss", or empty. */
  date: string;
  /** Nothing until something was typed. */
  details: string | null;
  /** New photos. */
  files: AttachmentItem[];
  /** The photos that the service has; they stay there. */
  stored: StoredFile['id'][];
}

/** The ledger shows the day of what was recorded. */
export const expenses = entriesOf<ExpenseForm, string>('expense', { outlivesPage: true });

const emptyExpense: ExpenseForm = {
  category_id: null,
  sub_category_id: null,
  amount: '',
  currency_id: null,
  date: '',
  details: null,
  files: [],
  stored: [],
};

export const formOf = (movement?: PettyCashMovement): ExpenseForm =>
  movement
    ? {
        category_id: movement.category?.id ?? null,
        sub_category_id: movement.sub_category?.id ?? null,
        amount: String(movement.amount ?? ''),
        currency_id: movement.currency?.id ?? null,
        date: movement.incurred_at ?? '',
        details: movement.details,
        files: [],
        stored: withoutGaps(movement.files).map(({ id }) => id),
      }
    : emptyExpense;

/** Money that was handed out or back has no category. */
export const faultsOf = (form: ExpenseForm, movement?: PettyCashMovement) => ({
  category_id: form.category_id || (movement && !movement.category) ? undefined : MISSING,
  amount: amountFault(form.amount),
  currency_id: form.currency_id ? undefined : MISSING,
  date: form.date ? undefined : MISSING,
});

/** A changed movement stays what it was: money that came in, went back or was spent. */
export const expenseInput = (
  { stored, ...form }: ExpenseForm,
  owner: Owner,
  movement?: PettyCashMovement,
) => ({
  ...form,
  ...owner,
  id: movement?.id ?? null,
  amount: plainNumber(form.amount),
  date: dayjs(form.date).format('YYYY-MM-DD HH:mm:ss'),
  type: movement?.transaction ?? 'expense',
});

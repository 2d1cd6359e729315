import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { addExpenseFormQuery } from '@/api/documents/pay';
import { isOutdated, type Known } from '@/api/sendChange';
import type { LastAttempt } from '@/api/sendOnce';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { useQuestion } from '@/components/float/useQuestion';
import { useEntry } from '@/components/form/useEntry';
import { useStillOffered } from '@/components/select/useStillOffered';
import { inMoney } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import type { Month } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { PettyCashMovement, StoredFile } from '../ledger/movements';
import type { Owner } from '../useOwner';
import { type ExpenseForm, expenses, faultsOf, formOf } from './expenseForm';
import { correctExpense, deleteReceipt, sendExpense } from './sendExpense';

export interface ExpenseFormOptions {
  /** What is changed; without it a new expense is recorded. */
  movement?: PettyCashMovement;
  owner: Owner;
  /** The days that the ledger shows. */
  days: Month;
  /** Fetches the ledger again; also for whoever has closed the form meanwhile. */
  refetch: () => void;
  onClose: () => void;
}

/** An expense from its first choice until it is recorded. */
export function useExpenseForm({ movement, owner, days, refetch, onClose }: ExpenseFormOptions) {
  const { t } = useTranslation();
  const [known] = useState<Known<ExpenseForm>>(() => ({ shown: formOf(movement) }));
  const [deletions] = useState(() => new Map<StoredFile['id'], LastAttempt>());
  const listed = movement && { movement, owner, days };

  const form = useEntry(expenses, {
    initial: () => formOf(movement),
    edits: movement?.id,
    known,
    names: {
      category_id: ['category_id'],
      amount: ['amount'],
      currency_id: ['currency_id'],
      date: ['date'],
    },
    check: (entered) => faultsOf(entered, movement),
    missing: { title: textKey('Error'), text: textKey('Please fill all the Required Fields') },
    about: ({ amount }) => [textKey('add expense'), amount],
    title: textKey('Error'),
    async send(entered, attempts) {
      try {
        await (listed ? correctExpense(known, listed, entered) : sendExpense(attempts, entered, owner));
      } catch (error) {
        // Whoever gives up must not find below what no longer holds.
        if (isOutdated(error)) refetch();
        throw error;
      }
      refetch();
    },
    sent: ({ date }) => date.slice(0, 10),
    onOutdated: onClose,
    onClose,
  });

  const choices = useAnswer(addExpenseFormQuery, { office_id: owner.office_id }, { keeps: true });
  const offered = withoutGaps(choices.answer?.currencies);
  const own = movement?.currency;
  const currencies = own && !offered.some(({ id }) => id === own.id) ? [own, ...offered] : offered;
  const categories = withoutGaps(choices.answer?.categories?.data);

  const { category_id, sub_category_id, currency_id } = form.values;
  const give = (given: Partial<ExpenseForm>) => form.fill((present) => ({ ...present, ...given }));
  // What is recorded keeps what it was recorded as.
  const isNew = choices.answer !== undefined && !movement;
  const subCategories = withoutGaps(categories.find(({ id }) => id === category_id)?.sub_categories);
  useStillOffered(category_id, isNew ? categories : undefined, () => give({ category_id: null }));
  useStillOffered(sub_category_id, isNew ? subCategories : undefined, () => give({ sub_category_id: null }));
  useStillOffered(currency_id, isNew ? currencies : undefined, () => give({ currency_id: null }));

  const only = !own && offered.length === 1 ? offered[0]?.id : undefined;
  const lacksOnly = only !== undefined && form.values.currency_id !== only;
  useEffect(() => {
    if (lacksOnly) give({ currency_id: only });
  }, [lacksOnly, only]);

  const stored = withoutGaps(movement?.files).filter(({ id }) => form.values.stored.includes(id));
  const { ask, dialog } = useQuestion({ title: textKey('delete') });

  const deleting = useChange(
    async (file: StoredFile) => {
      if (!listed) return false;
      const last = deletions.get(file.id) ?? {};
      deletions.set(file.id, last);
      give({ stored: await deleteReceipt(known, last, listed, file) });
    },
    { after: () => refetch(), title: 'Error' },
  );

  /** It may be the only proof of the expense. */
  async function deleteOnPurpose(file: StoredFile) {
    const name = `${t('attachment')} - ${stored.indexOf(file) + 1}`;
    const subject = [name, movement?.category?.name, inMoney(movement?.amount, own?.symbol)];
    if (await ask(textKey("you won't be able to revert this action"), subject)) await deleting.run(file);
  }

  return {
    ...form,
    choices,
    categories,
    subCategories,
    currencies,
    /** The photos that the service has. */
    stored,
    isDeleting: deleting.running,
    /** One after the other: each answer tells which files are left. */
    deleteFile: (file: StoredFile) => void deleteOnPurpose(file),
    question: dialog,
  };
}

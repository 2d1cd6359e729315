import { useRef, useState } from 'react';
import { addExpenseFormQuery } from '@/api/documents/pay';
import type { LastAttempt } from '@/api/sendOnce';
import { keepBusy } from '@/components/answers/underWay';
import { useAnswer } from '@/components/answers/useAnswer';
import { useArrival } from '@/components/answers/useArrival';
import { useChange } from '@/components/answers/useChange';
import { useAttempts } from '@/components/form/useAttempts';
import { useForm } from '@/components/form/useForm';
import { textKey } from '@/foundation/i18n';
import { withoutGaps } from '@/foundation/withoutGaps';
import { MOVEMENT, type PettyCashMovement, type StoredFile } from '../ledger/movements';
import type { Owner } from '../useOwner';
import { expenseInput, faultsOf, formOf } from './expenseForm';
import { correctExpense, deleteReceipt, type KnownMovement, sendExpense } from './sendExpense';

export interface ExpenseFormOptions {
  /** What is changed; without it a new expense is recorded. */
  movement?: PettyCashMovement;
  owner: Owner;
  /** Fetches the ledger again; also for whoever has closed the form meanwhile. */
  refetch: () => void;
  /** Shows the day of what was recorded too. */
  onSent: (day: string) => void;
  onClose: () => void;
}

/** An expense from its first choice until it is recorded. */
export function useExpenseForm({ movement, owner, refetch, onSent, onClose }: ExpenseFormOptions) {
  const attempts = useAttempts('expense', owner);
  const known = useRef<KnownMovement>({ shown: undefined });
  const [stored, setStored] = useState(() => withoutGaps(movement?.files));
  const [deletions] = useState(() => new Map<StoredFile['id'], LastAttempt>());

  const form = useForm(() => formOf(movement), {
    names: {
      category_id: ['category_id'],
      amount: ['amount'],
      currency_id: ['currency_id'],
      date: ['date'],
    },
    check: (entered) => faultsOf(entered, movement),
    missing: { title: textKey('Error'), text: textKey('Please fill all the Required Fields') },
    refusalTitle: textKey('Error'),
    about: ({ amount }) => [textKey('add expense'), amount],
    lostTitle: textKey('Error'),
    async send(entered) {
      await (movement
        ? correctExpense(known.current, { movement, storedFiles: stored.length, form: entered, owner })
        : sendExpense(attempts, expenseInput(entered, owner)));
      refetch();
    },
    onSent: ({ date }) => onSent(date.slice(0, 10)),
    onSaved: onClose,
    onOutdated() {
      refetch();
      onClose();
    },
  });

  const choices = useAnswer(addExpenseFormQuery, { office_id: owner.office_id }, { keeps: true });
  const offered = withoutGaps(choices.answer?.currencies);
  const own = movement?.currency;
  const currencies = own && !offered.some(({ id }) => id === own.id) ? [own, ...offered] : offered;
  useArrival(choices.answer, (answer) => {
    const [only, ...others] = withoutGaps(answer.currencies);
    if (!movement && only && others.length === 0) form.change({ currency_id: only.id });
  });

  const deleting = useChange(
    async (file: StoredFile) => {
      if (!movement) return false;
      const last = deletions.get(file.id) ?? {};
      deletions.set(file.id, last);
      const left = await deleteReceipt(last, movement, file, owner);
      setStored((present) => (left === true ? present.filter(({ id }) => id !== file.id) : left));
      // The next save begins with what is left.
      known.current.shown = undefined;
    },
    { after: () => refetch(), title: 'Error' },
  );

  return {
    ...form,
    save: () => (movement ? keepBusy(MOVEMENT, movement.id, form.save) : form.save()),
    choices,
    categories: withoutGaps(choices.answer?.categories?.data),
    currencies,
    stored,
    isDeleting: deleting.running,
    /** One after the other: each answer tells which files are left. */
    deleteFile: (file: StoredFile) => void deleting.run(file),
  };
}

import { Dialog } from '@/components/float/Dialog';
import { AcceptButton, CancelButton } from '@/components/press/Buttons';
import { AddExpenseForm } from './AddExpenseForm';
import { type ExpenseFormOptions, useExpenseForm } from './useExpenseForm';

/** Records an expense, or changes a movement, over the ledger. */
export function AddExpenseModal(props: ExpenseFormOptions) {
  const { onClose } = props;
  const expense = useExpenseForm(props);

  return (
    <Dialog
      title="add expense"
      onClose={onClose}
      isSending={expense.isSaving}
      onBackdropPress={null}
      buttons={
        <>
          <CancelButton title="Cancel" disabled={expense.isSaving} onPress={onClose} />
          <AcceptButton title="save" loading={expense.isSaving} onPress={expense.save} />
        </>
      }
    >
      <AddExpenseForm expense={expense} />
    </Dialog>
  );
}

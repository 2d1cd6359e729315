import { EntryDialog } from '@/components/form/EntryDialog';
import { AddExpenseForm } from './AddExpenseForm';
import { type ExpenseFormOptions, useExpenseForm } from './useExpenseForm';

/** Records an expense, or changes a movement, over the ledger. */
export function AddExpenseModal(props: ExpenseFormOptions) {
  const expense = useExpenseForm(props);
  return (
    <EntryDialog title="add expense" form={expense}>
      <AddExpenseForm expense={expense} />
    </EntryDialog>
  );
}

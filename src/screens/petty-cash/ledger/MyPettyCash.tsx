import { useState } from 'react';
import { pettyCashesQuery } from '@/api/documents/pay';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { usePagedList } from '@/components/lists/PagedList';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { BackButton } from '@/components/press/BackButton';
import { including } from '@/foundation/time';
import { toggleAddExpenseModal } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { AddExpenseModal } from '../expense/AddExpenseModal';
import { expenses } from '../expense/expenseForm';
import { useOwner } from '../useOwner';
import { BalanceAndExpenseBtnContainer } from './BalanceAndExpenseBtnContainer';
import { FilterToggleBtn } from './FilterToggleBtn';
import { MyPettyCashList } from './MyPettyCashList';
import { ledgerOf, type PettyCashMovement } from './movements';

const nothing = () => {};

/** The company's money in the user's hands: what is left of it, and what became of the rest. */
export function MyPettyCash() {
  const owner = useOwner();
  const { filter, setFilter, updateFilter, turn, opening } = useMonthlyFilter((month) => month);
  const dispatch = useAppDispatch();
  const isExpenseOpen = useAppSelector(({ user }) => user.isAddExpenseModalOpen);
  /** What the form changes; nothing for a new expense. */
  const [edited, setEdited] = useState<PettyCashMovement>();

  const movements = usePagedList(pettyCashesQuery, (answer) => answer.petty_cashes, ledgerOf(owner, filter));
  useSaved(expenses, (day) => updateFilter((present) => including(present, day)));

  function openForm(movement?: PettyCashMovement) {
    setEdited(movement);
    dispatch(toggleAddExpenseModal(true));
  }

  const closeForm = () => dispatch(toggleAddExpenseModal(false));

  // Whoever comes back sees no amount that may be out of date.
  useInView(nothing, movements.clear);

  return (
    <Screen
      header={
        <MainHeader
          title="Petty Cash"
          leftButton={<BackButton />}
          rightButton={<FilterToggleBtn filters={filter} opening={opening} setFilters={setFilter} />}
        />
      }
    >
      <BalanceAndExpenseBtnContainer
        employeeBalances={movements.answer?.emp_current_balance?.get_total_employee_balance}
        onNewExpense={() => openForm()}
      />
      <MyPettyCashList pettyCashes={movements} period={filter} onTurn={turn} onEdit={openForm} />
      {isExpenseOpen && (
        <AddExpenseModal
          movement={edited}
          owner={owner}
          days={filter}
          refetch={() => void movements.restart()}
          onClose={closeForm}
        />
      )}
    </Screen>
  );
}

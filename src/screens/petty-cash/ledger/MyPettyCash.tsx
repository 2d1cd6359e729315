import { useState } from 'react';
import { pettyCashesQuery } from '@/api/documents/pay';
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
import { useOwner } from '../useOwner';
import { BalanceAndExpenseBtnContainer } from './BalanceAndExpenseBtnContainer';
import { FilterToggleBtn } from './FilterToggleBtn';
import { MyPettyCashList } from './MyPettyCashList';
import type { PettyCashMovement } from './movements';

const types = ['add', 'deduct', 'expense'];

const nothing = () => {};

/** The company's money in the user's hands: what is left of it, and what became of the rest. */
export function MyPettyCash() {
  const owner = useOwner();
  const { filter, setFilter, updateFilter, opening } = useMonthlyFilter((month) => month);
  const dispatch = useAppDispatch();
  const isExpenseOpen = useAppSelector(({ user }) => user.isAddExpenseModalOpen);
  /** What the form changes; nothing for a new expense. */
  const [edited, setEdited] = useState<PettyCashMovement>();

  const movements = usePagedList(pettyCashesQuery, (answer) => answer.petty_cashes, {
    emp_id: owner.emp_id,
    input: { ...filter, type: types, ...owner },
  });

  function openForm(movement?: PettyCashMovement) {
    setEdited(movement);
    dispatch(toggleAddExpenseModal(true));
  }

  const closeForm = () => dispatch(toggleAddExpenseModal(false));

  // Whoever comes back sees no amount that may be out of date, and no form that they have left.
  function leave() {
    movements.clear();
    closeForm();
  }
  useInView(nothing, leave);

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
      <MyPettyCashList pettyCashes={movements} onEdit={openForm} />
      {isExpenseOpen && (
        <AddExpenseModal
          movement={edited}
          owner={owner}
          refetch={() => void movements.restart()}
          onSent={(day) => updateFilter((present) => including(present, day))}
          onClose={closeForm}
        />
      )}
    </Screen>
  );
}

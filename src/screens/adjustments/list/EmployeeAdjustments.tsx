import { useState } from 'react';
import { useChange } from '@/components/answers/useChange';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { isOpen, openAbove } from '@/components/navigate';
import { AddBelow } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { adjustments } from '../adjustmentEntries';
import { AdjustmentsFilters } from './AdjustmentsFilters';
import { everybodys, showing } from './adjustmentsFilter';
import { adjustmentTabs } from './adjustmentTabs';
import { BonusTab } from './BonusTab';
import { DeleteQuestion } from './DeleteQuestion';
import { type ChosenAdjustment, deleteAdjustment } from './deleteAdjustment';

/** The bonuses and deductions of the employees, month by month, to be corrected until they are paid. */
export function EmployeeAdjustments({ startsWithBonus }: { startsWithBonus: boolean }) {
  const [isBonus, setBonus] = useState(startsWithBonus);
  const { filter, setFilter, updateFilter, turn, opening } = useMonthlyFilter(everybodys);
  /** Each round begins at the first page of a new list. */
  const [round, setRound] = useState(0);
  const [toDelete, setToDelete] = useState<ChosenAdjustment | null>(null);

  const beginAnew = () => setRound((present) => present + 1);
  const deleting = useChange(deleteAdjustment, {
    after: beginAnew,
    afterRefusal: true,
    title: 'warning',
    about: ({ record }) => [record.user?.name, record.name].filter(Boolean).join('\n'),
  });

  /** The other tab shows the same days, narrowed down by nothing else. */
  function handleTabChange(isBonusTab: boolean) {
    setBonus(isBonusTab);
    updateFilter(({ from, to }, initial) => ({ ...initial, from, to }));
  }

  function startAnew() {
    setBonus(startsWithBonus);
    updateFilter((_, initial) => initial);
  }

  useSaved(adjustments, (adjustment) => {
    updateFilter((present, initial) =>
      showing(adjustment.isBonus === isBonus ? present : initial, adjustment),
    );
    setBonus(adjustment.isBonus);
  });

  useInView(
    () => {},
    () => {
      // Whoever corrects one after the other goes on where they were.
      if (!isOpen('addNew')) startAnew();
      beginAnew();
    },
  );

  return (
    <Screen
      header={
        <MainHeader
          title="adjustments"
          leftButton={<BackButton />}
          rightButton={
            <AdjustmentsFilters filter={filter} initial={opening} setFilter={setFilter} isBonus={isBonus} />
          }
        />
      }
      buttons={
        <AddBelow
          title={isBonus ? 'add new bonus' : 'add new deduction'}
          onPress={() => openAbove('addNew', { isBonus, editForm: false })}
        />
      }
    >
      <Tabs options={adjustmentTabs} value={isBonus} onChange={handleTabChange} />
      <BonusTab
        key={`${isBonus} ${round}`}
        isBonus={isBonus}
        filter={filter}
        onTurn={turn}
        isDeleting={deleting.isRunning}
        askToDelete={setToDelete}
      />
      {toDelete && (
        <DeleteQuestion
          chosen={toDelete}
          confirm={() => void deleting.run(toDelete)}
          dismiss={() => setToDelete(null)}
        />
      )}
    </Screen>
  );
}

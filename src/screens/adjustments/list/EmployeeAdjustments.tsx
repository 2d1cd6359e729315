import { useState } from 'react';
import { useChange } from '@/components/answers/useChange';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useOnReturn } from '@/components/hooks/useOnReturn';
import { useSent } from '@/components/hooks/useSent';
import { isOpen, openAbove } from '@/components/navigate';
import { AddBelow } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { today } from '@/foundation/time';
import type { SentAdjustment } from '@/navigation/routes';
import { AdjustmentsFilters } from './AdjustmentsFilters';
import { type AdjustmentsFilter, showing, wholeMonth } from './adjustmentsFilter';
import { adjustmentTabs } from './adjustmentTabs';
import { BonusTab } from './BonusTab';
import { DeleteQuestion } from './DeleteQuestion';
import { type ChosenAdjustment, deleteAdjustment } from './deleteAdjustment';

interface EmployeeAdjustmentsProps {
  startsWithBonus: boolean;
  /** What the form has sent last. */
  sent?: SentAdjustment;
}

/** The bonuses and deductions of the employees, month by month, to be corrected until they are paid. */
export function EmployeeAdjustments({ startsWithBonus, sent }: EmployeeAdjustmentsProps) {
  const [isBonus, setBonus] = useState(startsWithBonus);
  const [day, setDay] = useState(today);
  /** Nothing as long as the list shows the present month. */
  const [chosen, setChosen] = useState<AdjustmentsFilter | null>(null);
  /** Each round begins at the first page of a new list. */
  const [round, setRound] = useState(0);
  const [toDelete, setToDelete] = useState<ChosenAdjustment | null>(null);
  const initial = wholeMonth(day);
  const filter = chosen ?? initial;

  const beginAnew = () => setRound((present) => present + 1);
  const deleting = useChange(deleteAdjustment, {
    after: beginAnew,
    afterRefusal: true,
    title: 'warning',
    about: ({ record }) => record.user?.name,
  });

  function handleTabChange(isBonusTab: boolean) {
    setBonus(isBonusTab);
    setChosen(null);
  }

  useSent(sent, (adjustment) => {
    const wide = showing(adjustment.isBonus === isBonus ? filter : initial, adjustment);
    setBonus(adjustment.isBonus);
    setChosen(JSON.stringify(wide) === JSON.stringify(initial) ? null : wide);
  });

  useOnReturn(
    () => setDay(today()),
    () => {
      // Whoever corrects one after the other goes on where they were.
      if (!isOpen('addNew')) handleTabChange(startsWithBonus);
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
            <AdjustmentsFilters filter={filter} initial={initial} setFilter={setChosen} isBonus={isBonus} />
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

/*
 * Shows the employees' adjustments for a span of days and ties together the tabs, the filters, the
 * add button and deletion. Two states decide what is listed, isBonus and the filter; the tab is
 * worked out from both. A saved record adjusts these states until it can be seen. A deletion goes
 * from the card to toDelete, from there to the question, and once confirmed to deleting.run.
 */
import { useState } from 'react';
import { tellLateChange } from '@/components/answers/lateChanges';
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
import { addTitles, type EmployeesTab, employeesTabs, tabOf } from './adjustmentTabs';
import { BonusTab } from './BonusTab';
import { DeleteQuestion } from './DeleteQuestion';
import { type ChosenAdjustment, deleteAdjustment } from './deleteAdjustment';

/** The bonuses and deductions of the employees, month by month, to be corrected until they are paid. */
export function EmployeeAdjustments({ startsWithBonus }: { startsWithBonus: boolean }) {
  // The prop is read on mount alone. AdjustmentsScreen uses the same value as the key, so a
  // different start mounts this component anew.
  const [isBonus, setBonus] = useState(startsWithBonus);
  const { filter, setFilter, updateFilter, turn, opening } = useMonthlyFilter(everybodys);
  // Derived, so it can't disagree with the list: isBonus with isCommission 1 gives 'commission',
  // with 0 'bonus', and without isBonus it is 'deductions' whatever the filter says.
  const tab = tabOf(isBonus, filter);
  /** What is new stands at the top: the list begins there with each. */
  const [added, setAdded] = useState(0);
  // The question is open as long as this is set.
  const [toDelete, setToDelete] = useState<ChosenAdjustment | null>(null);

  const deleting = useChange(deleteAdjustment, {
    after: tellLateChange,
    afterRefusal: true,
    title: 'warning',
    // Person and record stand on lines of their own; filter(Boolean) drops a missing name, so no
    // empty line is left.
    about: ({ record }) => [record.user?.name, record.name].filter(Boolean).join('\n'),
  });

  /** Another tab shows the same days, narrowed down by nothing else. */
  function handleTabChange(chosen: EmployeesTab) {
    // Commissions are bonuses with a flag: 'commission' gives true and 1, 'bonus' true and 0,
    // 'deductions' false and 0. tabOf reads each pair back to the same tab.
    setBonus(chosen !== 'deductions');
    const isCommission = chosen === 'commission' ? 1 : 0;
    updateFilter(({ from, to }, initial) => ({ ...initial, from, to, isCommission }));
  }

  // The filter is replaced as a whole, isCommission included; resetting isBonus alone could still
  // leave the commission tab open.
  function startAnew() {
    setBonus(startsWithBonus);
    updateFilter((_, initial) => initial);
  }

  // A record of the kind on display loosens the present filter only where it would be hidden; one
  // of the other kind starts from the initial filter, as the present choices were made for another
  // list. The comparison uses isBonus of this render, so the setBonus after it has no effect on
  // it.
  useSaved(adjustments, (adjustment) => {
    updateFilter((present, initial) =>
      showing(adjustment.isBonus === isBonus ? present : initial, adjustment),
    );
    setBonus(adjustment.isBonus);
    // The count is part of BonusTab's key, so a new record mounts the list afresh. An edit leaves
    // the count alone, and the list stays mounted as long as the tab is the same.
    if (adjustment.isNew) setAdded((before) => before + 1);
  });

  useInView(
    () => {},
    () => {
      // Whoever corrects one after the other goes on where they were.
      if (!isOpen('addNew')) startAnew();
    },
  );

  return (
    <Screen
      header={
        <MainHeader
          title="adjustments"
          leftButton={<BackButton />}
          rightButton={
            <AdjustmentsFilters
              filter={filter}
              // The tab is none of its choices.
              initial={{ ...opening, isCommission: filter.isCommission }}
              setFilter={setFilter}
            />
          }
        />
      }
      buttons={
        <AddBelow
          title={addTitles[tab]}
          onPress={() =>
            openAbove('addNew', { isBonus, isCommission: tab === 'commission', editForm: false })
          }
        />
      }
    >
      <Tabs options={employeesTabs} value={tab} onChange={handleTabChange} />
      <BonusTab
        key={`${tab} ${added}`}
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

import { useState } from 'react';
import { useChange } from '../../../components/answers/useChange';
import { BackButton } from '../../../components/BackButton';
import { SwalModal } from '../../../components/ConfirmDialog';
import { MainHeader } from '../../../components/MainHeader';
import { Screen } from '../../../components/Screen';
import { Tabs } from '../../../components/Tabs';
import { useOnReturn } from '../../../components/useOnReturn';
import { textKey } from '../../../foundation/i18n';
import { today } from '../../../foundation/time';
import { AdjustmentsFilters } from './AdjustmentsFilters';
import { type AdjustmentsFilter, wholeMonth } from './adjustmentsFilter';
import { adjustmentTabs } from './adjustmentTabs';
import { BonusTab } from './BonusTab';
import { type AdjustmentKey, deleteAdjustment } from './deleteAdjustment';

/** The bonuses and deductions of the employees, month by month, to be corrected until they are paid. */
export function EmployeeAdjustments({ startsWithBonus }: { startsWithBonus: boolean }) {
  const [isBonus, setBonus] = useState(startsWithBonus);
  const [day, setDay] = useState(today);
  /** Nothing as long as the list shows the present month. */
  const [chosen, setChosen] = useState<AdjustmentsFilter | null>(null);
  /** Each round begins at the first page of a new list. */
  const [round, setRound] = useState(0);
  const [bonusIdToDelete, setBonusIdToDelete] = useState<AdjustmentKey | null>(null);
  const initial = wholeMonth(day);
  const filter = chosen ?? initial;

  const beginAnew = () => setRound((present) => present + 1);
  const deleting = useChange(deleteAdjustment, {
    after: beginAnew,
    title: 'warning',
    about: ({ name }) => name,
  });

  function handleTabChange(isBonusTab: boolean) {
    setBonus(isBonusTab);
    setChosen(null);
  }

  useOnReturn(
    () => setDay(today()),
    () => {
      handleTabChange(startsWithBonus);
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
    >
      <Tabs options={adjustmentTabs} value={isBonus} onChange={handleTabChange} />
      <BonusTab
        key={`${isBonus} ${round}`}
        isBonus={isBonus}
        filter={filter}
        isDeleting={deleting.isRunning}
        setBonusIdToDelete={setBonusIdToDelete}
      />
      {bonusIdToDelete && (
        <SwalModal
          isModalVisible
          msg={textKey("You Won't Be Able To Revert This !")}
          submit={() => void deleting.run(bonusIdToDelete)}
          dismiss={() => setBonusIdToDelete(null)}
        />
      )}
    </Screen>
  );
}

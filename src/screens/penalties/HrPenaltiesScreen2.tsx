import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { employeesPenaltiesQuery } from '@/api/documents/pay';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { EditPenaltyModal } from './EditPenaltyModal';
import { openingChoices, PenaltiesFilter } from './PenaltiesFilter';
import { PenaltyCard } from './PenaltyCard';
import type { PenaltyRecord } from './penalty';

const tabs = [
  { value: 'all', label: textKey('All') },
  { value: 'applied', label: textKey('Applied') },
  { value: 'not_applied', label: textKey('Not Applied') },
];

/** The penalties of the employees whom the user may see. */
export function HrPenaltiesScreen2() {
  const { t } = useTranslation();
  const [applied, setApplied] = useState('all');
  const { filter: choices, setFilter, turn, opening } = useMonthlyFilter(openingChoices);
  const [edited, setEdited] = useState<PenaltyRecord>();
  const [isEditing, setEditing] = useState(false);

  const { from, to, show_zero_penalties, ...others } = choices;
  const asked = {
    ...others,
    applied,
    dateRange: { from, to },
    skip_zero_penalties: !show_zero_penalties,
  };
  const penalties = usePagedList(employeesPenaltiesQuery, (answer) => answer.hrPenalties, { input: asked });

  function edit(penalty: PenaltyRecord) {
    setEdited(penalty);
    setEditing(true);
  }

  return (
    <Screen
      header={
        <MainHeader
          title="employees penalties"
          leftButton={<BackButton />}
          rightButton={<PenaltiesFilter choices={choices} opening={opening} onApply={setFilter} />}
        />
      }
    >
      <Tabs options={tabs} value={applied} onChange={setApplied} />
      <PagedList
        list={penalties}
        period={asked.dateRange}
        onTurn={turn}
        empty={t('no penalties, pull to refresh')}
        renderItem={({ item }) => (
          <PenaltyCard
            data={item}
            list={{ asked, refetch: penalties.restart }}
            handelEditPenalty={() => edit(item)}
          />
        )}
      />
      {edited && (
        <EditPenaltyModal
          // Another record, or the same one as it has become, begins anew.
          key={JSON.stringify(edited)}
          penalty={edited}
          asked={asked}
          isOpen={isEditing}
          refetch={penalties.restart}
          onClose={() => setEdited(undefined)}
          onHide={() => setEditing(false)}
        />
      )}
    </Screen>
  );
}

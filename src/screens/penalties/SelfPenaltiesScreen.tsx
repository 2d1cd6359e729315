import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { penaltiesQuery } from '@/api/documents/pay';
import { PeriodFilter } from '@/components/dates/PeriodFilter';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { PenaltyCard } from './PenaltyCard';

const ALL = 'all';

const tabs = [
  { value: ALL, label: textKey('All') },
  { value: 'applied', label: textKey('Applied') },
];

/** The user's own penalties, month by month. */
export function SelfPenaltiesScreen() {
  const { t } = useTranslation();
  const [applied, setApplied] = useState<string | undefined>(ALL);
  const { filter: dateRange, setFilter, turn, opening } = useMonthlyFilter((month) => month);
  const penalties = usePagedList(
    penaltiesQuery,
    (answer) => answer.penalties,
    { input: { applied, dateRange } },
    { keeps: true },
  );

  return (
    <Screen
      header={
        <MainHeader
          title="my penalties"
          leftButton={<BackButton />}
          rightButton={<PeriodFilter period={dateRange} opening={opening} onApply={setFilter} />}
        />
      }
    >
      <Tabs
        options={tabs}
        value={applied ?? ALL}
        onChange={(tab) => setApplied(tab === ALL ? undefined : tab)}
      />
      <PagedList
        list={penalties}
        period={dateRange}
        onTurn={turn}
        empty={t('no penalties, pull to refresh')}
        renderItem={({ item }) => <PenaltyCard data={item} isSelf />}
      />
    </Screen>
  );
}

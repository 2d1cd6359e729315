import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GET_COST_CENTERS_OPTIONS } from '@/api/documents/schedules';
import { CLAIM } from '@/api/wrappers/claims';
import { useAnswer } from '@/components/answers/useAnswer';
import { FromToFilters } from '@/components/dates/DateFilters';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { PagedList } from '@/components/lists/PagedList';
import { BackButton } from '@/components/press/BackButton';
import { textKey } from '@/foundation/i18n';
import { thisMonth } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { useEmployeeClaims } from '@/screens/claims/deciding/useEmployeeClaims';
import { EmployeeClaimRequestItem } from './EmployeeClaimRequestItem';
import { FilterButton } from './FilterButton';

const tabs = [
  { id: CLAIM.pending, label: textKey('Pending') },
  { id: CLAIM.unpaid, label: textKey('Unpaid') },
  { id: CLAIM.paid, label: textKey('Paid') },
];

/** The employees' claims by payment, decided on their cards. No route leads here today. */
export function OlderEmployeeClaimRequestListScreen() {
  const [period, setPeriod] = useState(thisMonth);
  const { filter, status, setStatus, list } = useEmployeeClaims({ ...period, paidFilter: [] });
  const { allowCostCenter } = useAllowCostCenter();
  const costCenters = useAnswer(GET_COST_CENTERS_OPTIONS, allowCostCenter ? {} : null);

  return (
    <Screen header={<MainHeader title="Employee Claims" leftButton={<BackButton />} />}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map(({ id, label }) => (
          <FilterButton
            key={id}
            filterId={id}
            filterLabel={label}
            selectedId={status}
            handleSelect={setStatus}
          />
        ))}
      </View>
      {status !== CLAIM.pending && (
        <View style={styles.period}>
          <FromToFilters
            fromDate={period.from}
            toDate={period.to}
            onConfirm={(change) => setPeriod({ ...period, ...change })}
          />
        </View>
      )}
      <PagedList
        list={list}
        renderItem={({ item }) => (
          <EmployeeClaimRequestItem
            claim={item}
            filter={filter}
            filterStatus={status}
            costCentersOptions={withoutGaps(costCenters.answer?.cost_centers?.data)}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', marginHorizontal: 15, marginVertical: 10 },
  period: { marginHorizontal: 20, marginBottom: 15 },
});

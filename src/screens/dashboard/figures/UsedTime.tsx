import { View } from 'react-native';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { PeriodLine } from '@/components/lists/PeriodLine';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { sharedStyles } from '@/components/looks/styles';
import { FlexDateFilter } from '../FlexDateFilter';
import { MonthDatePicker } from './MonthDatePicker';
import { MyDashboard } from './MyDashboard';
import type { useFigures } from './useFigures';

interface UsedTimeProps {
  figures: ReturnType<typeof useFigures>;
  isFlex: boolean;
  /** The figures are another employee's. */
  isEmp?: boolean;
}

/** What somebody worked and used in a month, or on flexible hours in a period; which one is chosen here. */
export function UsedTime({ figures, isFlex, isEmp }: UsedTimeProps) {
  const { answer, loading, hasNoPeriod, month, setMonth, days, period, firstPeriod, setPeriod } = figures;
  return (
    <>
      <SectionTitle title="used this month">
        {isFlex && !hasNoPeriod && (
          <FlexDateFilter filters={period} opening={firstPeriod} setFilters={setPeriod} />
        )}
        {!isFlex && <MonthDatePicker month={month} onChange={setMonth} />}
      </SectionTitle>
      {days && <PeriodLine period={days} />}
      <View style={sharedStyles.mx20}>
        <FetchAgain of={figures} />
      </View>
      {(answer || loading || hasNoPeriod) && (
        <MyDashboard
          isEmp={isEmp}
          isFlex={isFlex}
          data={answer}
          loading={loading}
          month={isFlex ? undefined : month}
        />
      )}
    </>
  );
}

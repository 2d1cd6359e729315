import { FlexDateFilter } from '../FlexDateFilter';
import { MonthField } from './MonthDatePicker';
import type { useFigures } from './useFigures';

interface ChosenTimeProps {
  of: Pick<ReturnType<typeof useFigures>, 'month' | 'setMonth' | 'period' | 'setPeriod'>;
  isFlex: boolean;
}

/** What time figures are for: a month, or a period on flexible hours. */
export const ChosenTime = ({ of: { month, setMonth, period, setPeriod }, isFlex }: ChosenTimeProps) =>
  isFlex ? (
    <FlexDateFilter filters={period} setFilters={setPeriod} />
  ) : (
    <MonthField month={month} onChange={setMonth} />
  );

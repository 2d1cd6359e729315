import { thisMonth } from '@/foundation/time';
import { FilterSheet } from '../float/FilterSheet';
import { FromToFilters } from './DateFilters';

interface PeriodFilterProps {
  /** Days, "YYYY-MM-DD". */
  period: ReturnType<typeof thisMonth>;
  /** The present month, for lists that move on with it. */
  opening?: ReturnType<typeof thisMonth>;
  onApply: (period: ReturnType<typeof thisMonth>) => void;
}

/** Narrows a list down by its days alone; "reset" goes back to the current month. */
export const PeriodFilter = ({ period, opening = thisMonth(), onApply }: PeriodFilterProps) => (
  <FilterSheet values={period} initial={opening} onApply={onApply}>
    {({ from, to }, change) => <FromToFilters fromDate={from} toDate={to} onConfirm={change} />}
  </FilterSheet>
);

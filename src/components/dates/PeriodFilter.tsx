import type { Month } from '@/foundation/time';
import { FilterSheet } from '../float/FilterSheet';
import { FromToFilters } from './DateFilters';

interface PeriodFilterProps {
  /** Days, "YYYY-MM-DD". */
  period: Month;
  /** The present month. */
  opening: Month;
  onApply: (period: Month) => void;
}

/** Narrows a list down by its days alone; "reset" goes back to the current month. */
export const PeriodFilter = ({ period, opening, onApply }: PeriodFilterProps) => (
  <FilterSheet values={period} initial={opening} onApply={onApply}>
    {({ from, to }, change) => <FromToFilters fromDate={from} toDate={to} onConfirm={change} />}
  </FilterSheet>
);

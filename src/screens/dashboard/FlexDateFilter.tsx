import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';

export interface Period {
  /** "YYYY-MM-DD"; empty for none. */
  from?: string | null;
  to?: string | null;
}

interface FlexDateFilterProps {
  filters: Period;
  /** The one that is shown until another is chosen. */
  opening: Period;
  setFilters: (change: (shown: Period) => Period) => void;
  /** What "reset" puts into the fields. */
  start?: string;
  end?: string;
}

/** The period that figures on flexible hours are for. */
export const FlexDateFilter = ({
  filters,
  opening,
  setFilters,
  start = '',
  end = '',
}: FlexDateFilterProps) => (
  <FilterSheet
    isNamed
    values={filters}
    initial={{ from: start, to: end }}
    opening={opening}
    onApply={(chosen) => setFilters((shown) => ({ ...shown, ...chosen }))}
  >
    {({ from, to }, change) => <FromToFilters fromDate={from} toDate={to} onConfirm={change} />}
  </FilterSheet>
);

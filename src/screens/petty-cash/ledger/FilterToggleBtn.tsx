import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import type { Month } from '@/foundation/time';

interface FilterToggleBtnProps {
  filters: Month;
  /** The present month. */
  opening: Month;
  setFilters: (filters: Month) => void;
}

/** Narrows the ledger down to some days; "reset" shows all of it at once. */
export const FilterToggleBtn = ({ filters, opening, setFilters }: FilterToggleBtnProps) => (
  <FilterSheet
    values={filters}
    initial={{ from: '', to: '' }}
    opening={opening}
    resetsAtOnce
    onApply={setFilters}
  >
    {({ from, to }, change) => <FromToFilters fromDate={from} toDate={to} onConfirm={change} />}
  </FilterSheet>
);

import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import type { thisMonth } from '@/foundation/time';

/** Days, "YYYY-MM-DD", or empty. */
type Period = ReturnType<typeof thisMonth>;

interface FilterToggleBtnProps {
  filters: Period;
  /** The present month. */
  opening: Period;
  setFilters: (filters: Period) => void;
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

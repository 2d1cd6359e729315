import { CLAIM } from '@/api/wrappers/claims';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { textKey } from '@/foundation/i18n';
import type { ClaimsFilter } from './claimsFilter';

interface ClaimsFiltersProps {
  filters: ClaimsFilter;
  /** Those with which the lists begin. */
  opening: ClaimsFilter;
  setFilters: (filters: ClaimsFilter) => void;
  /** The status of the list. */
  selectedFilter: number;
}

const payments = [
  { id: CLAIM.unpaid, title: textKey('Unpaid') },
  { id: CLAIM.paid, title: textKey('Paid') },
];

const everything: ClaimsFilter = { from: null, to: null, paidFilter: [] };

const toggled = (ids: readonly number[], id: number) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];

/** Narrows decided claims down. Pending ones are all there. */
export function ClaimsFilters({ filters, opening, setFilters, selectedFilter }: ClaimsFiltersProps) {
  if (selectedFilter === CLAIM.pending) return null;

  const isApproved = selectedFilter === CLAIM.approved;
  const offered = ({ from, to, paidFilter }: ClaimsFilter): Partial<ClaimsFilter> =>
    isApproved ? { from, to, paidFilter } : { from, to };

  return (
    <FilterSheet
      key={selectedFilter}
      values={offered(filters)}
      initial={offered(everything)}
      opening={offered(opening)}
      onApply={(chosen) => setFilters({ ...filters, ...chosen })}
    >
      {({ from, to, paidFilter }, change) => (
        <>
          <FromToFilters fromDate={from} toDate={to} onConfirm={change} />
          {paidFilter &&
            payments.map(({ id, title }) => (
              <FormCheckBox
                key={id}
                title={title}
                value={paidFilter.includes(id)}
                onPress={() => change({ paidFilter: toggled(paidFilter, id) })}
              />
            ))}
        </>
      )}
    </FilterSheet>
  );
}

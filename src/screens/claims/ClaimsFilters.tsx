import { CLAIM } from '@/api/wrappers/claims';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { textKey } from '@/foundation/i18n';
import { thisMonth } from '@/foundation/time';
import { type ClaimsFilter, claimsOfThisMonth } from './claimsFilter';

interface ClaimsFiltersProps {
  filters: ClaimsFilter;
  setFilters: (filters: ClaimsFilter) => void;
  /** The status of the list. */
  selectedFilter: number;
}

const payments = [
  { id: CLAIM.unpaid, title: textKey('Unpaid') },
  { id: CLAIM.paid, title: textKey('Paid') },
];

const anyTime = { from: null, to: null };

const toggled = (ids: readonly number[], id: number) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];

/** Narrows decided claims down. Pending ones are all there. */
export function ClaimsFilters({ filters, setFilters, selectedFilter }: ClaimsFiltersProps) {
  if (selectedFilter === CLAIM.pending) return null;

  const { from, to } = filters;
  const isApproved = selectedFilter === CLAIM.approved;
  const shown: Partial<ClaimsFilter> = isApproved ? filters : { from, to };

  return (
    <FilterSheet
      key={selectedFilter}
      values={shown}
      initial={isApproved ? { ...anyTime, paidFilter: [] } : anyTime}
      opening={isApproved ? claimsOfThisMonth() : thisMonth()}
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

import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { textKey } from '@/foundation/i18n';
import type { AssignmentsFilter } from './assignmentsFilter';

interface AssignmentsFiltersProps {
  filter: AssignmentsFilter;
  /** What the list opens with. */
  initial: AssignmentsFilter;
  setFilter: (filter: AssignmentsFilter) => void;
}

/** Which days, and the assignments of which kinds of working hours. */
export function AssignmentsFilters({ filter, initial, setFilter }: AssignmentsFiltersProps) {
  const { hasFixed, hasFlex } = useCompanyAttType();
  const kinds = [
    hasFixed && { kind: 'fixed' as const, title: textKey('fixed') },
    hasFlex && { kind: 'flex' as const, title: textKey('flexible') },
  ].filter((kind) => kind !== false);

  return (
    <FilterSheet values={filter} initial={initial} onApply={setFilter}>
      {({ from, to, type }, change) => (
        <>
          <FromToFilters fromDate={from} toDate={to} onConfirm={change} />
          {kinds.map(({ kind, title }) => (
            <FormCheckBox
              key={kind}
              title={title}
              value={type.includes(kind)}
              onPress={() =>
                change({
                  type: type.includes(kind) ? type.filter((other) => other !== kind) : [...type, kind],
                })
              }
            />
          ))}
        </>
      )}
    </FilterSheet>
  );
}

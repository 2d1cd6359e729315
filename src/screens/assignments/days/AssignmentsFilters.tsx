import { useCompanyAttType } from '../../../components/companySettings';
import { FromToFilters } from '../../../components/dates/DateFilters';
import { FilterSheet } from '../../../components/FilterSheet';
import { FormCheckBox } from '../../../components/FormCheckBox';
import { thisMonth } from './period';

type Kind = 'fixed' | 'flex';

interface AssignmentsFilter {
  /** "YYYY-MM-DD" */
  from: string;
  to: string;
  type: Kind[];
}

export const allAssignments = (): AssignmentsFilter => ({ ...thisMonth(), type: ['fixed', 'flex'] });

interface AssignmentsFiltersProps {
  filter: AssignmentsFilter;
  setFilter: (filter: AssignmentsFilter) => void;
}

/** Which days, and the assignments of which kinds of working hours. */
export function AssignmentsFilters({ filter, setFilter }: AssignmentsFiltersProps) {
  const { hasFixed, hasFlex } = useCompanyAttType();
  return (
    <FilterSheet values={filter} initial={allAssignments()} onApply={setFilter}>
      {({ from, to, type }, change) => {
        const box = (kind: Kind, title: string) => (
          <FormCheckBox
            title={title}
            value={type.includes(kind)}
            onPress={() =>
              change({ type: type.includes(kind) ? type.filter((other) => other !== kind) : [...type, kind] })
            }
          />
        );
        return (
          <>
            <FromToFilters fromDate={from} toDate={to} onConfirm={change} />
            {hasFixed && box('fixed', 'fixed')}
            {hasFlex && box('flex', 'flexible')}
          </>
        );
      }}
    </FilterSheet>
  );
}

import { getOfficesAndDepatmentsQuery } from '@/api/documents/employees';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FilterSheet } from '@/components/float/FilterSheet';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree } from '@/foundation/departments';

/** Whose day is counted; `null` means all. */
export interface Scope {
  office_id: string | null;
  department_id: string | null;
}

export const wholeCompany: Scope = { office_id: null, department_id: null };

interface DashboardFilterProps {
  filters: Scope;
  setFilters: (change: (shown: Scope) => Scope) => void;
}

/** Narrows the counters down to an office, a department or both. */
export const DashboardFilter = ({ filters, setFilters }: DashboardFilterProps) => (
  <FilterSheet
    isNamed
    values={filters}
    initial={wholeCompany}
    onApply={(chosen) => setFilters((shown) => ({ ...shown, ...chosen }))}
  >
    {(scope, change) => <ScopeFields scope={scope} onChange={change} />}
  </FilterSheet>
);

interface ScopeFieldsProps {
  scope: Scope;
  onChange: (changes: Partial<Scope>) => void;
}

/** Asks for the choices each time the sheet opens. */
function ScopeFields({ scope, onChange }: ScopeFieldsProps) {
  const choices = useAnswer(getOfficesAndDepatmentsQuery, {});
  const { offices, departments } = choices.answer ?? {};

  return (
    <>
      <FetchAgain of={choices} />
      <SelectModal
        label="offices"
        placeholder="select office"
        data={offices}
        optionLabel="value"
        optionVal="id"
        value={scope.office_id}
        onChange={(office_id) => onChange({ office_id })}
        loading={choices.loading}
      />
      <SelectModal
        label="departments"
        placeholder="select department"
        data={buildTree(departments)}
        optionLabel="name"
        optionVal="id"
        isNested
        value={scope.department_id}
        onChange={(department_id) => onChange({ department_id })}
        loading={choices.loading}
      />
    </>
  );
}

import { useTranslation } from 'react-i18next';
import { AllEmployeesFilterOptionsQuery, type allEmployeesQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { DatePicker } from '@/components/dates/DatePicker';
import { FilterSheet } from '@/components/float/FilterSheet';
import { Toggle } from '@/components/press/Toggle';
import { SelectModal } from '@/components/select/SelectModal';
import { buildTree } from '@/foundation/departments';
import { type EmployeeBoardFilters, firstFilters, noFilters, statusOptions } from './boardFilters';

interface AllEmpoloyeesFiltersProps {
  filters: EmployeeBoardFilters;
  /** What is chosen stays chosen when the sheet is only closed: the next fetch uses it. */
  setFilters: (filters: EmployeeBoardFilters) => void;
  ApplyFilter: (filters: EmployeeBoardFilters) => unknown;
  counts: ResultOf<typeof allEmployeesQuery>['usersStatus'] | undefined;
}

export const AllEmpoloyeesFilters = ({
  filters,
  setFilters,
  ApplyFilter,
  counts,
}: AllEmpoloyeesFiltersProps) => (
  <FilterSheet
    values={filters}
    initial={noFilters()}
    opening={firstFilters()}
    onChange={setFilters}
    onApply={ApplyFilter}
  >
    {(chosen, change) => <Fields chosen={chosen} onChange={change} counts={counts} />}
  </FilterSheet>
);

interface FieldsProps extends Pick<AllEmpoloyeesFiltersProps, 'counts'> {
  chosen: EmployeeBoardFilters;
  onChange: (changes: Partial<EmployeeBoardFilters>) => void;
}

/** Asks for the choices each time the sheet opens. */
function Fields({ chosen, onChange, counts }: FieldsProps) {
  const { t } = useTranslation();
  const choices = useAnswer(AllEmployeesFilterOptionsQuery, {});
  const { departments, workTimings, positions, offices } = choices.answer ?? {};
  const ofNames = {
    optionLabel: 'name',
    optionVal: 'id',
    searchable: true,
    loading: choices.loading,
  } as const;

  return (
    <>
      <DatePicker label="date" value={chosen.date} onChange={(date) => onChange({ date })} />
      <FetchAgain of={choices} />
      <SelectModal
        {...ofNames}
        label="departments"
        data={buildTree(departments)}
        isNested
        value={chosen.department}
        onChange={(department) => onChange({ department })}
      />
      <SelectModal
        {...ofNames}
        label="work timing"
        data={workTimings}
        value={chosen.work_timing_id}
        onChange={(work_timing_id) => onChange({ work_timing_id })}
      />
      <SelectModal
        {...ofNames}
        label="position"
        data={positions}
        value={chosen.position_id}
        onChange={(position_id) => onChange({ position_id })}
      />
      <SelectModal
        {...ofNames}
        label="office"
        data={offices}
        value={chosen.office_id}
        onChange={(office_id) => onChange({ office_id })}
      />
      <SelectModal
        label="working status"
        data={statusOptions(counts, t)}
        optionLabel="label"
        optionVal="value"
        searchable
        value={chosen.working_status}
        onChange={(working_status) => onChange({ working_status: working_status ?? 'All' })}
      />
      <Toggle
        label="managed employees"
        value={chosen.managed}
        onChange={(managed) => onChange({ managed })}
      />
      <Toggle
        label="managed directly"
        value={chosen.directManaged}
        onChange={(directManaged) => onChange({ directManaged })}
      />
      <Toggle
        label="on assignment only"
        value={chosen.on_assignment}
        onChange={(on_assignment) => onChange({ on_assignment })}
      />
    </>
  );
}

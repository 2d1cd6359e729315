/*
 * Draws the sheet in which the filters of the board are picked. FilterSheet hands its values and
 * `change` to the function inside it, and each field passes `change` only the keys it is about;
 * the result reaches the board through `setFilters`. In the date callback a bound that comes back
 * undefined keeps its present value, while null is taken as it is and lifts the bound. The choice
 * of employees stands behind the privilege to view tasks and asks its own question.
 */
import { GET_TASKS_FILTERS_DATA } from '@/api/documents/workplace-services';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { FromToFilters } from '@/components/dates/DateFilters';
import { FilterSheet } from '@/components/float/FilterSheet';
import { Toggle } from '@/components/press/Toggle';
import { SelectModal } from '@/components/select/SelectModal';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import { taskPriorities, taskStatuses } from '../taskKinds';
import { noFilters, type TaskFilters } from './taskFilters';

interface TasksFiltersProps {
  /**
   * What the board is narrowed by at present; the sheet takes it as its values.
   */
  filters: TaskFilters;
  /**
   * Takes a whole set of filters, not just the changed keys: TasksList puts it into its state as
   * it comes.
   */
  setFilters: (filters: TaskFilters) => void;
}

/** Narrows the board down. */
export const TasksFilters = ({ filters, setFilters }: TasksFiltersProps) => (
  <FilterSheet values={filters} initial={noFilters} onApply={setFilters}>
    {({ due_date_from, due_date_to, employees, status, priority, is_overdue }, change) => (
      <>
        <FromToFilters
          labels={{ from: textKey('overdue from'), to: textKey('overdue to') }}
          fromDate={due_date_from}
          toDate={due_date_to}
          onConfirm={({ from = due_date_from, to = due_date_to }) =>
            change({ due_date_from: from, due_date_to: to })
          }
        />
        <HasPrivileges reqireMain={[PRIVILEGES.VIEW_TASKS]} allowBP>
          <Employees value={employees} onChange={(chosen) => change({ employees: chosen })} />
        </HasPrivileges>
        <SelectModal
          label="status"
          searchable
          data={taskStatuses}
          optionLabel="label"
          optionVal="value"
          skipLocalization={false}
          value={status}
          onChange={(chosen) => change({ status: chosen })}
        />
        <SelectModal
          label="priority"
          searchable
          data={taskPriorities}
          optionLabel="label"
          optionVal="value"
          skipLocalization={false}
          value={priority}
          onChange={(chosen) => change({ priority: chosen })}
        />
        <Toggle
          label="show overdue only"
          value={is_overdue}
          onChange={(isOn) => change({ is_overdue: isOn })}
        />
      </>
    )}
  </FilterSheet>
);

interface EmployeesProps {
  /**
   * Ids, matching `optionVal`; an empty array singles nobody out.
   */
  value: string[];
  onChange: (ids: string[]) => void;
}

/** Asks for the employees each time the sheet opens. */
function Employees({ value, onChange }: EmployeesProps) {
  // Asked in this component and not in TasksFilters, so the question goes out only where the
  // choice is mounted. Until the answer is there the list has no data and `loading` speaks for it.
  const menu = useAnswer(GET_TASKS_FILTERS_DATA, {}, { title: 'Error' });
  return (
    <>
      <SelectModal
        label="employees"
        isMultiple
        searchable
        data={menu.answer?.usersMenu}
        optionLabel="name"
        optionVal="id"
        loading={menu.loading}
        value={value}
        onChange={onChange}
      />
      <FetchAgain of={menu} />
    </>
  );
}

import type { allEmployeesQuery } from '@/api/documents/employees';
import type { ResultOf, VariablesOf } from '@/api/graphql';
import { textKey } from '@/foundation/i18n';
import { today } from '@/foundation/time';

type WorkingStatus = 'All' | 'Present' | 'Absent' | 'Late' | 'Leave' | 'Day Off';

/** What the day board is asked for. */
export interface EmployeeBoardFilters {
  working_status: WorkingStatus;
  /** YYYY-MM-DD */
  date: string;
  managed?: boolean;
  directManaged?: boolean;
  on_assignment?: boolean;
  department?: string | null;
  work_timing_id?: string | null;
  position_id?: string | null;
  office_id?: string | null;
}

/** How every visit begins. */
export const firstFilters = (): EmployeeBoardFilters => ({
  working_status: 'All',
  date: today(),
  managed: false,
});

/** In a filter that is reset every other field is gone. */
export const noFilters = (): EmployeeBoardFilters => ({
  working_status: 'All',
  date: today(),
  managed: undefined,
  directManaged: undefined,
  on_assignment: undefined,
  department: undefined,
  work_timing_id: undefined,
  position_id: undefined,
  office_id: undefined,
});

function statusesOf(status: WorkingStatus) {
  if (status === 'All') return null;
  return status === 'Absent' ? ['Absent', 'Not signed in'] : [status];
}

export const boardVariables = (
  filters: EmployeeBoardFilters,
  name: string,
): VariablesOf<typeof allEmployeesQuery> => ({
  ...filters,
  working_status: statusesOf(filters.working_status),
  page_flag: filters.directManaged ? 'managaed_only' : 'all_employees_list',
  name: name.trim(),
});

type StatusCounts = ResultOf<typeof allEmployeesQuery>['usersStatus'];

const statuses = [
  { key: textKey('ALL'), counted: ['All'], value: 'All' },
  { key: textKey('PRESENT'), counted: ['Present'], value: 'Present' },
  { key: textKey('ABSENT'), counted: ['Absent', 'not_signed_in_yet'], value: 'Absent' },
  { key: textKey('LATE'), counted: ['Late'], value: 'Late' },
  { key: textKey('ON LEAVE'), counted: ['Leave'], value: 'Leave' },
  { key: textKey('day off'), counted: ['dayoff'], value: 'Day Off' },
] as const;

/** The statuses to choose from, each with the number of those whom it lists today. */
export const statusOptions = (counts: StatusCounts | undefined, t: (key: string) => string) =>
  statuses.map(({ key, counted, value }) => {
    const number = counted.reduce((sum, count) => sum + (counts?.[count] ?? 0), 0);
    return { label: `${t(key)} ${number}`, value };
  });

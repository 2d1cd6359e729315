import type { GET_TASKS } from '@/api/documents/workplace-services';
import type { VariablesOf } from '@/api/graphql';
import { including, today } from '@/foundation/time';
import type { SentTask } from '../form/taskEntries';
import type { TaskPriority, TaskStatus } from '../taskKinds';

type FilterInput = VariablesOf<typeof GET_TASKS>['input'];

/** What the board is narrowed down by. */
export interface TaskFilters {
  /** "YYYY-MM-DD" */
  due_date_from: string | null;
  due_date_to: string | null;
  /** Ids of those who have the tasks. */
  employees: string[];
  status: TaskStatus | null;
  priority: TaskPriority | null;
  is_overdue: boolean;
}

export const noFilters: TaskFilters = {
  due_date_from: null,
  due_date_to: null,
  employees: [],
  status: null,
  priority: null,
  is_overdue: false,
};

/** The filters without what would hide a task that was just sent. */
export function showing(
  filters: TaskFilters,
  { status, priority, assign_to, due_date }: SentTask,
): TaskFilters {
  const { due_date_from, due_date_to, employees } = filters;
  const day = due_date?.slice(0, 10);
  const due = day ? including({ from: due_date_from, to: due_date_to }, day) : { from: null, to: null };
  const isHidden = assign_to !== null && employees.length > 0 && !employees.includes(assign_to);
  return {
    due_date_from: due.from,
    due_date_to: due.to,
    employees: isHidden ? [...employees, assign_to] : employees,
    status: filters.status === status ? filters.status : null,
    priority: filters.priority === priority ? filters.priority : null,
    is_overdue: filters.is_overdue && day !== undefined && day < today(),
  };
}

/** One's own tasks are asked for by less: what is not chosen is left out. */
export const amongOwnTasks = ({ employees, status, priority, ...filters }: TaskFilters): FilterInput => ({
  ...filters,
  ...(status && { status }),
  ...(priority && { priority }),
});

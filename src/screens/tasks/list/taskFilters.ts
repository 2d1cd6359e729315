import type { GET_TASKS } from '@/api/documents/workplace-services';
import type { VariablesOf } from '@/api/graphql';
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

/** One's own tasks are asked for by less: what is not chosen is left out. */
export const amongOwnTasks = ({ employees, status, priority, ...filters }: TaskFilters): FilterInput => ({
  ...filters,
  ...(status && { status }),
  ...(priority && { priority }),
});

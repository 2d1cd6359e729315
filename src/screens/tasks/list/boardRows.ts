import { type Task, type TaskStatus, taskStatuses } from '../taskKinds';

export interface Section {
  id: TaskStatus;
  label: string;
  color: string;
  count: number;
  isOpen: boolean;
}

export type BoardRow = Section | Task;

/** The heads of all sections, and below the open one its tasks. */
export const boardRows = (tasks: readonly Task[], open: TaskStatus | null): BoardRow[] =>
  taskStatuses.flatMap(({ value, label, color }) => {
    const listed = tasks.filter(({ status }) => status === value);
    const isOpen = value === open;
    return [{ id: value, label, color, count: listed.length, isOpen }, ...(isOpen ? listed : [])];
  });

import type { GET_MY_TASKS } from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { colors } from '@/components/looks/styles';
import { TaskPriorites, TaskPrioritesColor, TaskStatuses } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';

/** A task as both lists give it. */
export type Task = NonNullable<NonNullable<ResultOf<typeof GET_MY_TASKS>['myTasks']>[number]>;

export type TaskStatus = (typeof TaskStatuses)[keyof typeof TaskStatuses];

export type TaskPriority = (typeof TaskPriorites)[keyof typeof TaskPriorites];

/** In the order in which a task goes through them. `textColor` is for small texts on white. */
export const taskStatuses = [
  { value: TaskStatuses.TODO, label: textKey('Todo'), color: '#23aaeb', textColor: colors.accentText },
  {
    value: TaskStatuses.IN_PROGRESS,
    label: textKey('In Progress'),
    color: '#fda622',
    textColor: colors.warningText,
  },
  {
    value: TaskStatuses.COMPLETED,
    label: textKey('Completed'),
    color: '#22b660',
    textColor: colors.successText,
  },
] as const;

/** `textColor` can be read on the priority's own ground. */
export const taskPriorities = [
  { value: TaskPriorites.LOW, label: textKey('low'), textColor: colors.successText },
  { value: TaskPriorites.MEDIUM, label: textKey('medium'), textColor: colors.accentText },
  { value: TaskPriorites.HIGH, label: textKey('high'), textColor: colors.warningText },
  { value: TaskPriorites.URGENT, label: textKey('urgent'), textColor: colors.dangerText },
].map((priority) => ({ ...priority, ...TaskPrioritesColor[priority.value] }));

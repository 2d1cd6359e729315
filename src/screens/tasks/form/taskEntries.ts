import { entriesOf } from '@/components/form/entries';
import type { TaskForm } from './taskForm';

/** The board opens where a saved task stands. */
export type SentTask = Pick<TaskForm, 'status' | 'priority' | 'assign_to' | 'due_date'>;

export const taskEntries = entriesOf<TaskForm, SentTask>('task');

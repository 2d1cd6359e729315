import { textKey } from '@/foundation/i18n';
import { TaskCompletedIcon, TaskInProgress } from '../icons/tasks';

/** How the status of a task is shown. The labels are translation keys. */
export const taskStatusesStyle = {
  to_do: { icon: <TaskCompletedIcon />, color: '#23AAEB', label: textKey('todo') },
  completed: { icon: <TaskCompletedIcon color="#22B660" />, color: '#22B660', label: textKey('completed') },
  in_progress: { icon: <TaskInProgress />, color: '#E09428', label: textKey('in progress') },
};

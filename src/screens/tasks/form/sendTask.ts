import { client } from '../../../api/client';
import {
  GET_MY_TASKS,
  GET_TASK_INFO,
  GET_TASKS,
  UPSERT_TASK,
} from '../../../api/documents/workplace-services';
import { recordOf } from '../../../api/errors';
import { type Attempts, sendNew } from '../../../api/sendNew';
import { type LastAttempt, sendOnce } from '../../../api/sendOnce';
import { askService } from '../../../components/answers/askService';
import { checkPrivileges, PRIVILEGES } from '../../../foundation/privileges';
import { readProfile } from '../../../foundation/session';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { Task } from '../taskKinds';
import { type TaskForm, taskInput } from './taskForm';

/** Where a new task must stand; who may not see all tasks can only have made it for themselves. */
async function listOf({ assign_to, status }: TaskForm): Promise<Task[]> {
  if (checkPrivileges({ privileges: [PRIVILEGES.VIEW_TASKS], allowBP: true })) {
    const { tasks } = await askService(GET_TASKS, { input: { employees: [assign_to], status } });
    return withoutGaps(tasks?.data);
  }
  const { myTasks } = await askService(GET_MY_TASKS, { user_id: readProfile()?.id, input: { status } });
  return withoutGaps(myTasks);
}

/** Whether a task says by now what the form does. */
async function isChanged(form: TaskForm) {
  const { id, files, assign_to, ...entered } = taskInput(form);
  const { task } = await askService(GET_TASK_INFO, { id: id ?? '' });
  const known = { ...task, assign_to: undefined };
  const isAssigned = String(task?.assign_to?.id) === form.assign_to;
  return isAssigned && Object.entries(entered).every(([field, value]) => Reflect.get(known, field) === value);
}

/** Saves a task: a new one once for each form that is opened. */
export async function sendTask(attempts: Attempts & LastAttempt, form: TaskForm) {
  const input = taskInput(form);
  async function send() {
    const { data } = await client.mutate({ mutation: UPSERT_TASK, variables: { input } });
    return recordOf(data?.upsertTask, 'Task');
  }
  if (form.id) return sendOnce(attempts, { send, isDone: () => isChanged(form) });
  return sendNew(attempts, {
    send,
    list: () => listOf(form),
    isSent: ({ title, created_by }) => title === form.title && created_by?.id === readProfile()?.id,
    entered: { ...input, files: input.files.map(({ name }) => name) },
  });
}

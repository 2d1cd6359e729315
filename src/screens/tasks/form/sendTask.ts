import { client } from '@/api/client';
import { GET_MY_TASKS, GET_TASKS, UPSERT_TASK } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { discard } from '@/platform/uploads';
import { lookUpTask } from '../lookUpTask';
import type { Task } from '../taskKinds';
import { type TaskForm, taskFormOf, taskInput } from './taskForm';

/** Where a new task must stand. Whoever may not see all tasks reads of their own alone. */
async function listOf({ assign_to, status }: TaskForm): Promise<Task[] | undefined> {
  if (checkPrivileges({ privileges: [PRIVILEGES.VIEW_TASKS], allowBP: true })) {
    const { tasks } = await askService(GET_TASKS, { input: { employees: [assign_to], status } });
    return withoutGaps(tasks?.data);
  }
  const user_id = readProfile()?.id;
  if (assign_to !== user_id) return undefined;
  const { myTasks } = await askService(GET_MY_TASKS, { user_id, input: { status } });
  return withoutGaps(myTasks);
}

/** What an open form knows of its task, and of the attempts to save a new one. */
export interface Editing extends Known<TaskForm> {
  attempts: Attempts;
}

const isSame = (one: TaskForm, other: TaskForm) =>
  JSON.stringify(taskInput(one)) === JSON.stringify(taskInput(other));

/** Saves a task: a new one once for each form that is opened. */
export function sendTask(editing: Editing, form: TaskForm, mayRepeat = false) {
  const input = taskInput(form);
  async function send() {
    const { data } = await client.mutate({ mutation: UPSERT_TASK, variables: { input } });
    const task = recordOf(data?.upsertTask, 'Task');
    discard(input.files);
    return task;
  }
  if (form.id) {
    return sendChange(editing, {
      lookUp: async () => taskFormOf(await lookUpTask(form.id)),
      isDone: (present) => present !== undefined && isSame(present, form),
      send,
    });
  }
  return sendNew(editing.attempts, {
    send,
    list: () => listOf(form),
    isSent: ({ title, created_by }) => title === form.title && created_by?.id === readProfile()?.id,
    entered: { ...input, files: input.files.map(({ name }) => name) },
    mayRepeat,
  });
}

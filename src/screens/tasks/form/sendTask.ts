import { client } from '@/api/client';
import { GET_MY_TASKS, GET_TASKS, UPSERT_TASK } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { ChangedMeanwhile } from '@/api/sendEdit';
import { type Attempts, sendNew } from '@/api/sendNew';
import { type LastAttempt, sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { lookUpTask } from '../lookUpTask';
import type { Task } from '../taskKinds';
import { type TaskForm, taskFormOf, taskInput } from './taskForm';

/** Where a new task must stand; who may not see all tasks can only have made it for themselves. */
async function listOf({ assign_to, status }: TaskForm): Promise<Task[]> {
  if (checkPrivileges({ privileges: [PRIVILEGES.VIEW_TASKS], allowBP: true })) {
    const { tasks } = await askService(GET_TASKS, { input: { employees: [assign_to], status } });
    return withoutGaps(tasks?.data);
  }
  const { myTasks } = await askService(GET_MY_TASKS, { user_id: readProfile()?.id, input: { status } });
  return withoutGaps(myTasks);
}

/** What an open form knows of its task, and of its attempts to save it. */
interface Editing extends Attempts, LastAttempt {
  /** The task as the user was shown it. */
  known: TaskForm;
  /** What was sent last. */
  sent?: TaskForm;
}

const isSame = (one: TaskForm, other: TaskForm) =>
  JSON.stringify(taskInput(one)) === JSON.stringify(taskInput(other));

const presentOf = async ({ id }: TaskForm) => taskFormOf(await lookUpTask(id));

/** Saving sends the whole task: whoever edits it must have seen what others did to it meanwhile. */
async function checkKnown(editing: Editing, form: TaskForm) {
  const present = await presentOf(form);
  // One's own changes may have been recorded although the answer was lost.
  const isOwn = editing.sent !== undefined && isSame(present, editing.sent);
  if (isOwn || isSame(present, editing.known)) return;
  editing.known = present;
  throw new ChangedMeanwhile();
}

/** Saves a task: a new one once for each form that is opened. */
export async function sendTask(editing: Editing, form: TaskForm) {
  const input = taskInput(form);
  async function send() {
    if (form.id) await checkKnown(editing, form);
    editing.sent = form;
    const { data } = await client.mutate({ mutation: UPSERT_TASK, variables: { input } });
    return recordOf(data?.upsertTask, 'Task');
  }
  if (form.id) return sendOnce(editing, { send, isDone: async () => isSame(await presentOf(form), form) });
  return sendNew(editing, {
    send,
    list: () => listOf(form),
    isSent: ({ title, created_by }) => title === form.title && created_by?.id === readProfile()?.id,
    entered: { ...input, files: input.files.map(({ name }) => name) },
  });
}

/*
 * Sends tasks to the service, new ones and changed ones, through the same mutation. Each way also
 * supplies a means to find out whether the task has already arrived: addTask gives a list to
 * search and a test for its entries, changeTask looks the task up and compares it with the form.
 */
import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { GET_MY_TASKS, GET_TASKS, UPSERT_TASK } from '@/api/documents/workplace-services';
import { savedOf } from '@/api/errors';
import { readFound } from '@/api/lookInLists';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { checkPrivileges, PRIVILEGES } from '@/foundation/privileges';
import { readProfile } from '@/foundation/session';
import { discard } from '@/platform/uploads';
import { lookUpTask } from '../lookUpTask';
import { type TaskForm, taskFormOf, taskInput } from './taskForm';

/** Where a new task must stand, whatever has become of it since. Whoever may not see all tasks reads of their own alone. */
async function listOf({ assign_to }: TaskForm) {
  if (checkPrivileges({ privileges: [PRIVILEGES.VIEW_TASKS], allowBP: true })) {
    return (await askService(GET_TASKS, { input: { employees: [assign_to] } })).tasks;
  }
  const user_id = readProfile()?.id;
  // The user's own tasks could not show one that is assigned to somebody else, so there is no list
  // to give.
  if (assign_to !== user_id) return undefined;
  return { data: (await askService(GET_MY_TASKS, { user_id, input: {} })).myTasks };
}

async function send(form: TaskForm) {
  const input = taskInput(form);
  const { data } = await client.mutate({ mutation: UPSERT_TASK, variables: { input } });
  const task = savedOf(data?.upsertTask);
  // Stands last on purpose: if the mutation rejects, this isn't reached and the files remain for
  // another attempt.
  discard(input.files);
  return task;
}

/** Saves a new task, once. */
export function addTask(attempts: Attempts, form: TaskForm) {
  const { files, ...input } = taskInput(form);
  return sendNew(attempts, {
    send: () => send(form),
    list: () => listOf(form),
    isSent: ({ title, created_by }) =>
      saysWhatWasSent([title, form.title], [created_by?.id, readProfile()?.id]),
    entered: { ...input, files: files.map(({ name }) => name) },
  });
}

/** Saves what was changed of a task as it was shown. */
export const changeTask = (known: Known<TaskForm>, form: TaskForm) =>
  sendChange(known, {
    of: ['task', form.id],
    // The task found is turned into a form as well, so that isDone compares two inputs made by the
    // same conversion.
    lookUp: () => readFound(lookUpTask(form.id), taskFormOf),
    isDone: (present) => isAlike(taskInput(present), taskInput(form)),
    send: () => send(form),
  });

/*
 * Moves, deletes and opens tasks for editing from the board. Moving and deleting give `sendChange`
 * what the user saw, a lookup of the task as it stands now and the mutation itself; editing only
 * looks the task up and takes the result to the form. All three run through `useChange`, which
 * supplies the running state that the cards and sheets show.
 */
import { client } from '@/api/client';
import { DELETE_TASK, UPDATE_TASK_STATUS } from '@/api/documents/workplace-services';
import { recordOf, successOf } from '@/api/errors';
import { readFound } from '@/api/lookInLists';
import type { TaskEditData } from '@/api/records';
import { sendChange } from '@/api/sendChange';
import { useChange } from '@/components/answers/useChange';
import { openAbove } from '@/components/navigate';
import { localizeFns } from '@/foundation/localize';
import { taskEntries } from '../form/taskEntries';
import { lookUpTask } from '../lookUpTask';
import type { Task, TaskStatus } from '../taskKinds';

type Named = Pick<Task, 'id' | 'title'>;

interface ToMove extends Pick<Task, 'id' | 'title' | 'status'> {
  to: TaskStatus;
}

/**
 * Filled in along the way: `lookUp` writes `known` onto the very object that `edit` made, so it
 * must not be copied in between.
 */
interface ToEdit extends Named {
  /** As the service knows it by now. */
  known?: TaskEditData;
}

const title = (task: Named) => task.title;

/** What its card tells of a task. */
const cardOf = ({ title, status, priority, due_date, assign_to }: Task | TaskEditData) => ({
  title,
  status,
  priority,
  due_date: due_date?.slice(0, 10),
  assign_to: assign_to?.id,
});

async function deleteTask(task: Task) {
  const { id } = task;
  taskEntries.forget(id);
  await sendChange(
    { shown: cardOf(task) },
    {
      of: ['task', id],
      // Goes through `cardOf` like the shown task, or the two could not be compared: the due date
      // is cut to its day and the assignee to an id.
      lookUp: () => readFound(lookUpTask(id), cardOf),
      isDone: () => false,
      async send() {
        const { data } = await client.mutate({ mutation: DELETE_TASK, variables: { id: Number(id) } });
        return successOf(data?.deleteTask);
      },
    },
  );
}

/**
 * A task that already has the wanted status counts as done: if 'to_do' was shown, 'completed' is
 * wanted and the lookup finds 'completed', `isDone` is true.
 */
async function moveTask({ id, status, to }: ToMove) {
  await sendChange(
    { shown: status },
    {
      of: ['status of a task', id],
      lookUp: () => readFound(lookUpTask(id), (task) => task.status),
      isDone: (present) => present === to,
      async send() {
        const variables = { id: Number(id), status: to };
        const { data } = await client.mutate({ mutation: UPDATE_TASK_STATUS, variables });
        return recordOf(data?.changeTaskStatus);
      },
    },
  );
}

async function lookUp(asked: ToEdit) {
  // Nothing comes back where the service doesn't show the task; that has to end as an error, since
  // the form would have nothing to edit.
  asked.known = await lookUpTask(asked.id);
  if (!asked.known) throw new Error(localizeFns('Something went wrong'));
}

/** What is done with a task from the board; `refresh` fetches the board anew. */
export function useTaskChanges(refresh: () => unknown) {
  // The board is renewed after a refusal too, as what it shows may be out of date then.
  const after = { after: refresh, afterRefusal: true };
  const moving = useChange(moveTask, { ...after, title: 'warning', about: title });
  const deleting = useChange(deleteTask, { ...after, about: title });
  const editing = useChange(lookUp, {
    // Whoever may edit it leaves the board.
    after: ({ known }) => known ?? refresh(),
    afterRefusal: true,
    about: title,
    tellsItself: true,
  });

  return {
    move: moving.run,
    isMoving: moving.running,
    remove: deleting.run,
    // The form opens only when the run succeeded and the task was found, and it gets the looked-up
    // record, not the one from the card.
    async edit({ id, title }: Named) {
      const asked: ToEdit = { id, title };
      if ((await editing.run(asked)) && asked.known) openAbove('TaskForm', { taskEditData: asked.known });
    },
    // Moving is left out here: `isMoving` disables the choice of status in the sheet instead.
    isBusy: (task: Task) => deleting.isRunning(task) || editing.isRunning(task),
  };
}

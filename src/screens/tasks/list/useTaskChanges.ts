import { client } from '@/api/client';
import { DELETE_TASK, UPDATE_TASK_STATUS } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import type { TaskEditData } from '@/api/records';
import { useChange } from '@/components/answers/useChange';
import { openAbove } from '@/components/navigate';
import { lookUpTask } from '../lookUpTask';
import type { Task, TaskStatus } from '../taskKinds';

type Named = Pick<Task, 'id' | 'title'>;

interface ToMove extends Named {
  status: TaskStatus;
}

interface ToEdit extends Named {
  /** As the service knows it by now. */
  known?: TaskEditData;
}

const title = (task: Named) => task.title;

async function deleteTask({ id }: Named) {
  const { data } = await client.mutate({ mutation: DELETE_TASK, variables: { id: Number(id) } });
  recordOf(data?.deleteTask);
}

async function moveTask({ id, status }: ToMove) {
  const variables = { id: Number(id), status };
  const { data } = await client.mutate({ mutation: UPDATE_TASK_STATUS, variables });
  recordOf(data?.changeTaskStatus, 'Task');
}

async function lookUp(asked: ToEdit) {
  asked.known = await lookUpTask(asked.id);
}

/** What is done with a task from the board; `refresh` fetches the board anew. */
export function useTaskChanges(refresh: () => unknown) {
  const after = { after: refresh, afterRefusal: true };
  const moving = useChange(moveTask, { ...after, title: 'warning' });
  const deleting = useChange(deleteTask, { ...after, about: title });
  const editing = useChange(lookUp, {
    // Whoever may edit it leaves the board.
    after: ({ known }) => known ?? refresh(),
    afterRefusal: true,
    about: title,
  });

  return {
    move: moving.run,
    isMoving: moving.running,
    remove: deleting.run,
    async edit({ id, title }: Named) {
      const asked: ToEdit = { id, title };
      if ((await editing.run(asked)) && asked.known) openAbove('TaskForm', { taskEditData: asked.known });
    },
    isBusy: (task: Named) => deleting.isRunning(task) || editing.isRunning(task),
  };
}

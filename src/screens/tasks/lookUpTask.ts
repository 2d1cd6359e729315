import { GET_TASK_INFO } from '@/api/documents/workplace-services';
import type { TaskEditData } from '@/api/records';
import { askService } from '@/components/answers/askService';

/** A task as the service knows it by now, to be edited; nothing where it doesn't show it. */
export async function lookUpTask(id: string | null): Promise<TaskEditData | undefined> {
  const { task } = await askService(GET_TASK_INFO, { id: id ?? '' });
  if (!task) return undefined;
  const { assign_to, ...known } = task;
  return { ...known, assign_to: assign_to?.id ? { id: assign_to.id, name: assign_to.name } : null };
}

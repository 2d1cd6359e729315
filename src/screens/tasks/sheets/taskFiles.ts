/*
 * Reads, adds and deletes the files of a task. Adding and deleting can both check against a fresh
 * list whether an earlier attempt got through: adding looks for the names of the files, deleting
 * for the absence of the id.
 */
import { client } from '@/api/client';
import {
  ADD_TASK_ATTACHMENTS,
  DELETE_TASK_ATTACHMENT,
  GET_TASK_ATTACHMENTS,
} from '@/api/documents/workplace-services';
import { successOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { type Attempts, sendNew } from '@/api/sendNew';
import { sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { type AttachmentItem, uploadsOf } from '@/components/attachments/attachments';
import { fileNameOf, readName } from '@/components/attachments/fileName';
import { withoutGaps } from '@/foundation/withoutGaps';
import { discard } from '@/platform/uploads';

type FilesAnswer = ResultOf<typeof GET_TASK_ATTACHMENTS>;

/**
 * Derived from `filesIn`, so it follows the query and has the gaps already taken out.
 */
export type TaskFile = ReturnType<typeof filesIn>[number];

export const filesIn = (answer: FilesAnswer | undefined) => withoutGaps(answer?.task?.attachments);

/**
 * Asks the service on each call, since the checks below need the present list and not the one on
 * the screen.
 */
const filesOf = async (taskId: string) => filesIn(await askService(GET_TASK_ATTACHMENTS, { id: taskId }));

/** Adds all of them to a task, or none. */
export async function addFiles(attempts: Attempts, taskId: string, picked: readonly AttachmentItem[]) {
  // All files go out in one mutation, so a single known name is enough to tell that they were
  // sent. Names pass through `readName` on both sides to be comparable, and the name in the path
  // counts as well. The local files are discarded only after `sendNew` has returned; if it throws,
  // they are still there for another attempt.
  const files = uploadsOf(picked);
  const names = files.map(({ name }) => readName(name));
  const added = await sendNew(attempts, {
    list: async () => ({ data: await filesOf(taskId) }),
    isSent: ({ name, file }) =>
      [name && readName(name), file?.path && fileNameOf(file.path)].some(
        (known) => known && names.includes(known),
      ),
    entered: names,
    // `successOf` is called for its check alone, and no id is returned for the files added.
    async send() {
      const variables = { input: { task_id: taskId, files } };
      const { data } = await client.mutate({ mutation: ADD_TASK_ATTACHMENTS, variables });
      successOf(data?.addTaskAttachment);
      return { id: null };
    },
  });
  discard(files);
  return added;
}

export const deleteFile = (taskId: string, { id }: TaskFile) =>
  sendOnce(
    {},
    {
      async send() {
        const variables = { id: Number(id) };
        const { data } = await client.mutate({ mutation: DELETE_TASK_ATTACHMENT, variables });
        return successOf(data?.deleteTaskAttachment);
      },
      // Done once no file has this id any more; an empty list counts too, as after deleting the
      // last one.
      isDone: async () => (await filesOf(taskId)).every((file) => file.id !== id),
    },
  );

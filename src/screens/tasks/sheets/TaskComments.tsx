/*
 * Shows the comments on a task and sends new ones. The thread on the screen comes from
 * `useAnswer`; sending goes through `sendNew`, which also gets a way to list the comments and to
 * recognize the new one among them. CommentsSheet brings the two together.
 */
import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { GET_TASK_COMMENTS, UPSERT_TASK_COMMENT } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { useAnswer } from '@/components/answers/useAnswer';
import { CommentsSheet } from '@/components/comments/CommentsSheet';
import type { Written } from '@/components/comments/useComment';
import { attemptsOn } from '@/components/form/entries';
import { readProfile } from '@/foundation/session';

interface TaskCommentsProps {
  /** Of the task. */
  id: string;
  title: string | null;
  onClose: () => void;
}

/** What people have written about a task. */
export function TaskComments({ id, title, onClose }: TaskCommentsProps) {
  // Names the task for the sheet as well as for the attempts at sending, so both have to use the
  // same parts.
  const on = ['task', id];
  const thread = useAnswer(GET_TASK_COMMENTS, { id });

  const send = ({ text }: Written) =>
    sendNew(attemptsOn('comment', ...on), {
      // Asks the service anew instead of reading `thread`, which may be older than the last
      // attempt. A comment is recognized by its writer and its text together.
      list: async () => ({ data: (await askService(GET_TASK_COMMENTS, { id })).getTaskComments }),
      isSent: ({ user, comment }) => saysWhatWasSent([user?.id, readProfile()?.id], [comment, text]),
      entered: text,
      // The id of the task goes in as `comment_id`; `id` stays null for a new comment.
      async send() {
        const input = { id: null, comment_id: id, comment_type: 'Tasks', comment: text };
        const { data } = await client.mutate({ mutation: UPSERT_TASK_COMMENT, variables: { input } });
        return recordOf(data?.upsert_task_comments);
      },
    });

  return (
    <CommentsSheet
      comments={thread.answer?.getTaskComments}
      of={thread}
      about={title}
      on={on}
      send={send}
      onClose={onClose}
    />
  );
}

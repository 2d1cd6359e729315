import { useState } from 'react';
import { client } from '@/api/client';
import { GET_TASK_COMMENTS, UPSERT_TASK_COMMENT } from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { useAnswer } from '@/components/answers/useAnswer';
import type { WrittenComment } from '@/components/comments/CommentInput';
import { CommentsSheet } from '@/components/comments/CommentsSheet';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';

interface TaskCommentsProps {
  /** Of the task. */
  id: string;
  onClose: () => void;
}

/** What people have written about a task. */
export function TaskComments({ id, onClose }: TaskCommentsProps) {
  const [attempts] = useState<Attempts>(() => ({}));
  const thread = useAnswer(GET_TASK_COMMENTS, { id });

  const send = ({ text }: WrittenComment) =>
    sendNew(attempts, {
      list: async () => withoutGaps((await askService(GET_TASK_COMMENTS, { id })).getTaskComments),
      isSent: ({ user, comment }) => user?.id === readProfile()?.id && comment === text,
      async send() {
        const input = { id: null, comment_id: id, comment_type: 'Tasks', comment: text };
        const { data } = await client.mutate({ mutation: UPSERT_TASK_COMMENT, variables: { input } });
        return recordOf(data?.upsert_task_comments);
      },
    });

  return (
    <CommentsSheet comments={thread.answer?.getTaskComments} of={thread} send={send} onClose={onClose} />
  );
}

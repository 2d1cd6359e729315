import { useState } from 'react';
import { useSelector } from 'react-redux';
import { client } from '../../../api/client';
import { requestCommentMutation, requestCommentsQuery } from '../../../api/documents/request-review';
import { recordOf } from '../../../api/errors';
import type { ResultOf } from '../../../api/graphql';
import { askService } from '../../../components/answers/askService';
import { sendOnce } from '../../../components/answers/sendOnce';
import { useAnswer } from '../../../components/answers/useAnswer';
import type { WrittenComment } from '../../../components/comments/CommentInput';
import { CommentsSheet } from '../../../components/comments/CommentsSheet';
import { PRIVILEGES, passesGate } from '../../../foundation/privileges';
import type { Session } from '../../../foundation/session';
import { withoutGaps } from '../../../foundation/withoutGaps';
import type { RequestRecord } from '../../../navigation/routes';
import { renamed } from '../../../platform/uploads';
import { isFlexRequest } from '../cancelling/cancelRequest';

interface CommentsModalProps {
  request: RequestRecord;
  /** It is the user's own. */
  isSelf?: boolean;
  /** Fetches the list again, whose cards tell how many comments there are. */
  fetchRequests: () => unknown;
  onClose: () => void;
}

const writers = {
  own: { reqireMain: [PRIVILEGES.COMMENT_ON_MY_REQUESTS] },
  others: { reqireMain: [PRIVILEGES.COMMENT_ON_REQUESTS], allowBP: true },
};

const useSession = useSelector.withTypes<Session>();

async function sendComment(request: RequestRecord, { text, files }: WrittenComment) {
  const written = {
    id: null,
    comment: text,
    attachments: withoutGaps(files.map(({ upload }) => upload)).map((file, position) =>
      renamed(file, `attachment-${position}`),
    ),
  };
  const isFlex = isFlexRequest(request);
  const variables = isFlex
    ? { isFlex, flexCommentInput: { ...written, flex_request_id: request.id } }
    : { isFlex, input: { ...written, request_id: request.id } };
  const { data } = await client.mutate({ mutation: requestCommentMutation, variables });
  return isFlex ? recordOf(data?.upsert_flex_request_comment) : recordOf(data?.upsert_comment);
}

const commentsIn = (thread: ResultOf<typeof requestCommentsQuery> | undefined) =>
  withoutGaps([...(thread?.flex_request?.comments ?? []), ...(thread?.get_request?.comments ?? [])]);

/** The comments of one request. Fixed and flexible requests share their numbers: the record tells which one is meant. */
export function CommentsModal({ request, isSelf = false, fetchRequests, onClose }: CommentsModalProps) {
  const ownId = useSession(({ auth }) => auth.userProfile?.id);
  const mayWrite = useSession(({ auth }) => passesGate(auth.userProfile, writers[isSelf ? 'own' : 'others']));
  const [isKnownEmpty, setKnownEmpty] = useState(request.number_of_comments === 0);
  const asked = { requestId: request.id, isFlex: isFlexRequest(request) };
  const thread = useAnswer(requestCommentsQuery, isKnownEmpty ? null : asked);

  const comments = commentsIn(thread.answer);

  async function send(written: WrittenComment) {
    const known = comments.map(({ id }) => id);
    await sendOnce<unknown>(
      () => sendComment(request, written),
      async () =>
        commentsIn(await askService(requestCommentsQuery, asked)).find(
          ({ id, user_id, comment }) => !known.includes(id) && user_id === ownId && comment === written.text,
        ),
    );
    setKnownEmpty(false);
    fetchRequests();
  }

  return (
    <CommentsSheet
      comments={comments}
      of={thread}
      send={mayWrite ? send : undefined}
      takesFiles
      onClose={onClose}
    />
  );
}

import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { requestCommentsQuery } from '@/api/documents/request-review';
import { isLost } from '@/api/errors';
import type { RequestRecord } from '@/api/records';
import { sendNew } from '@/api/sendNew';
import { useAnswer } from '@/components/answers/useAnswer';
import { CommentsSheet } from '@/components/comments/CommentsSheet';
import type { Written } from '@/components/comments/useComment';
import { attemptsOn } from '@/components/form/entries';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import type { Session } from '@/foundation/session';
import { subjectOf } from '../card/requestTexts';
import { amongComments, commentsIn, threadOf, writeComment } from './sendComment';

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

/** The comments of one request. Fixed and flexible requests share their numbers: the record tells which one is meant. */
export function CommentsModal({ request, isSelf = false, fetchRequests, onClose }: CommentsModalProps) {
  const { t } = useTranslation();
  const mayWrite = useSession(({ auth }) => passesGate(auth.userProfile, writers[isSelf ? 'own' : 'others']));
  const [isKnownEmpty, setKnownEmpty] = useState(request.number_of_comments === 0);
  const on = [request.__typename, request.id];
  const thread = useAnswer(requestCommentsQuery, isKnownEmpty ? null : threadOf(request));

  const [name, ...asked] = subjectOf(request, t);
  const subject = isSelf ? asked : [name, ...asked];
  const comments = commentsIn(thread.answer);

  async function send(written: Written) {
    const made = await sendNew(attemptsOn('comment', ...on), {
      ...amongComments(request, written.text),
      send: () => writeComment(request, written),
    }).catch((error) => {
      // The request may be gone.
      if (!isLost(error)) fetchRequests();
      throw error;
    });
    setKnownEmpty(false);
    fetchRequests();
    return made;
  }

  return (
    <CommentsSheet
      comments={comments}
      of={thread}
      about={subject.filter(Boolean).join(' · ')}
      on={on}
      send={mayWrite ? send : undefined}
      takesFiles
      onClose={onClose}
    />
  );
}

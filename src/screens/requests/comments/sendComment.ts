import { saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import { requestCommentMutation, requestCommentsQuery } from '@/api/documents/request-review';
import { recordOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { askService } from '@/components/answers/askService';
import { uploadsOf } from '@/components/attachments/attachments';
import type { Written } from '@/components/comments/useComment';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { renamed } from '@/platform/uploads';
import { isFlexRequest, type RequestKey } from '../requestKey';

export const threadOf = (request: RequestKey) => ({
  requestId: request.id,
  isFlex: isFlexRequest(request),
});

export const commentsIn = (thread: ResultOf<typeof requestCommentsQuery> | undefined) =>
  withoutGaps([...(thread?.flex_request?.comments ?? []), ...(thread?.get_request?.comments ?? [])]);

export async function writeComment(request: RequestKey, { text, files }: Written) {
  const written = {
    id: null,
    comment: text,
    attachments: uploadsOf(files).map((file, position) => renamed(file, `attachment-${position}`)),
  };
  const isFlex = isFlexRequest(request);
  const variables = isFlex
    ? { isFlex, flexCommentInput: { ...written, flex_request_id: request.id } }
    : { isFlex, input: { ...written, request_id: request.id } };
  const { data } = await client.mutate({ mutation: requestCommentMutation, variables });
  return isFlex ? recordOf(data?.upsert_flex_request_comment) : recordOf(data?.upsert_comment);
}

/** How a comment is found after a lost answer. */
export const amongComments = (request: RequestKey, text: string) => ({
  list: async () => ({ data: commentsIn(await askService(requestCommentsQuery, threadOf(request))) }),
  isSent: ({ user_id, comment }: { user_id: string | null; comment: string | null }) =>
    saysWhatWasSent([user_id, readProfile()?.id], [comment, text]),
  entered: text,
});

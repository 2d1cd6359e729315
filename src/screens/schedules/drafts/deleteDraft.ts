/*
 * Deletes a draft through sendChange and judges by the list of drafts what became of it. The
 * lookup searches that list by id, with the same filter as on the screen, and reads updated_at to
 * set beside the value that was shown. The isSent flag is shared by send and lookUp: it decides
 * whether a draft that is gone counts as deleted by this call.
 */
import { client } from '@/api/client';
import { GET_FIXED_SCHEDULE_DRAFTS } from '@/api/documents/schedules';
import { successOf } from '@/api/errors';
import { graphql, type VariablesOf } from '@/api/graphql';
import { Gone, lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { forgetShiftsOf } from '../shift/shiftEntries';
import type { Draft } from './DraftCard';

const deleteDraftMutation = graphql(`
  mutation deleteDraft($id: ID) {
    delete_draft(id: $id) {
      status
      message
    }
  }
`);

/** What the list of drafts was asked for. */
export type ListedDrafts = VariablesOf<typeof GET_FIXED_SCHEDULE_DRAFTS>;

/** Deletes a draft as it was shown. Throws the reason of a refusal. */
export function deleteDraft(draft: Draft, listed: ListedDrafts) {
  const { id } = draft;
  forgetShiftsOf(id);
  let isSent = false;
  const look = () =>
    lookInLists(
      [async (page) => (await askService(GET_FIXED_SCHEDULE_DRAFTS, { ...listed, page })).draftSchedules],
      (one) => one.id === id,
      shownPageOf(draft),
    );
  return sendChange<Pick<Draft, 'updated_at'> & { isDeleted?: boolean }, unknown>(
    { shown: { updated_at: draft.updated_at } },
    {
      of: ['draft', id],
      async lookUp() {
        const found = await readFound(look(), ({ updated_at }) => ({ updated_at }));
        // One that was gone before may have been published.
        return found instanceof Gone && isSent ? { updated_at: null, isDeleted: true } : found;
      },
      // Just the value made above for a draft that vanished after sending carries isDeleted. A
      // draft still found lacks it, and the default makes that false.
      isDone: ({ isDeleted = false }) => isDeleted,
      async send() {
        // Set before the request and not after it, so that a deletion whose answer never arrives
        // still counts as sent when the draft is looked up.
        isSent = true;
        const { data } = await client.mutate({ mutation: deleteDraftMutation, variables: { id } });
        return successOf(data?.delete_draft);
      },
    },
  );
}

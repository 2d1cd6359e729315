import { client } from '@/api/client';
import { recordOf, unlessRefused } from '@/api/errors';
import { graphql } from '@/api/graphql';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import type { Draft } from './DraftCard';

const deleteDraftMutation = graphql(`
  mutation deleteDraft($id: ID) {
    delete_draft(id: $id) {
      status
      message
    }
  }
`);

const draftNowQuery = graphql(`
  query draftNow($id: ID!) {
    schedule(id: $id) {
      is_draft
      updated_at
    }
  }
`);

/** When a schedule was last changed, and whether it is still a draft; nothing where the service doesn't show it. */
async function stateNow(id: string) {
  const answer = await unlessRefused(() => askService(draftNowQuery, { id }));
  const schedule = answer?.schedule;
  return schedule ? { is_draft: schedule.is_draft, updated_at: schedule.updated_at } : undefined;
}

/** Deletes a draft as it was shown. Throws the reason of a refusal. */
export const deleteDraft = ({ id, updated_at }: Draft) =>
  sendChange(
    { shown: { is_draft: true, updated_at } },
    {
      lookUp: () => stateNow(id ?? ''),
      isDone: (present) => present === undefined,
      async send() {
        const { data } = await client.mutate({ mutation: deleteDraftMutation, variables: { id } });
        return recordOf(data?.delete_draft);
      },
    },
  );

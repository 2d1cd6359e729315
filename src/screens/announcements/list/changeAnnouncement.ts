import { client } from '@/api/client';
import {
  type announcementsListQuery,
  publishAnnouncementMutation,
  removeAnnouncementMutation,
} from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { sendChange } from '@/api/sendChange';
import { localizeFns } from '@/foundation/localize';
import { isWorded, wordingNow, wordingOf } from '../wording';

type Page = NonNullable<ResultOf<typeof announcementsListQuery>['announcements']>;
export type Announcement = NonNullable<NonNullable<Page['data']>[number]>;

/** What can be done with a draft from its card, and never be taken back. */
export type Step = 'publish' | 'delete';

export interface DraftStep extends Pick<Announcement, 'id' | 'title' | 'body'> {
  step: Step;
}

/** The service answers these with a bare yes or no. */
function checkDone(isDone: boolean | null | undefined) {
  if (!isDone) throw new Error(localizeFns('Something went wrong'));
}

async function take({ id, step }: DraftStep) {
  const variables = { id: id ?? '' };
  if (step === 'publish') {
    const { data } = await client.mutate({ mutation: publishAnnouncementMutation, variables });
    return checkDone(data?.publish_announcement);
  }
  const { data } = await client.mutate({ mutation: removeAnnouncementMutation, variables });
  checkDone(data?.remove_announcement);
}

/** Takes the step with the draft as it was shown, once. */
export const changeAnnouncement = (draft: DraftStep) =>
  sendChange(
    { shown: wordingOf(draft) },
    {
      lookUp: () => wordingNow(draft.id),
      isDone: (present) =>
        draft.step === 'publish' ? isWorded(present, wordingOf(draft, true)) : present === undefined,
      send: () => take(draft),
    },
  );

import { isAlike } from '@/api/alike';
import { client } from '@/api/client';
import {
  type announcementsListQuery,
  publishAnnouncementMutation,
  removeAnnouncementMutation,
} from '@/api/documents/workplace-services';
import type { ResultOf } from '@/api/graphql';
import { sendChange } from '@/api/sendChange';
import { localizeFns } from '@/foundation/localize';
import { announcementEntries } from '../form/announcementEntries';
import { wordingNow, wordingOf } from '../wording';

type Page = NonNullable<ResultOf<typeof announcementsListQuery>['announcements']>;
export type Announcement = NonNullable<NonNullable<Page['data']>[number]>;

/** The service answers these with a bare yes or no. */
const mutations = {
  async publish(id: string) {
    const { data } = await client.mutate({ mutation: publishAnnouncementMutation, variables: { id } });
    return data?.publish_announcement;
  },
  async delete(id: string) {
    const { data } = await client.mutate({ mutation: removeAnnouncementMutation, variables: { id } });
    return data?.remove_announcement;
  },
};

/** What can be done with a draft from its card, and never be taken back. */
export type Step = keyof typeof mutations;

/** Takes the step with a draft as it was shown, once. */
export const takeStep = (step: Step) => (draft: Announcement) => {
  announcementEntries.forget(draft.id);
  return sendChange(
    { shown: wordingOf(draft) },
    {
      of: ['announcement', draft.id],
      lookUp: () => wordingNow(draft),
      isDone: (present) => step === 'publish' && isAlike(present, wordingOf(draft, true)),
      // Had it been published, it would stand under the other tab.
      removes: step === 'delete',
      async send() {
        if (!(await mutations[step](draft.id ?? ''))) throw new Error(localizeFns('Something went wrong'));
      },
    },
  );
};

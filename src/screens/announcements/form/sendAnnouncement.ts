import { client } from '@/api/client';
import {
  announcementsListQuery,
  editAnnouncementMutation,
  storeAnnouncementMutation,
} from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { ChangedMeanwhile } from '@/api/sendEdit';
import { type Attempts, savedAfterAll, sendNew } from '@/api/sendNew';
import { type LastAttempt, sendOnce } from '@/api/sendOnce';
import { askService } from '@/components/answers/askService';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { type AnnouncementForm, audienceOf } from './announcementForm';

interface Saving {
  /** Of the draft that is edited. */
  id: string | null | undefined;
  isPublished: boolean;
}

interface Sending extends Attempts, LastAttempt {
  /** What was sent of an edited draft last. */
  sent?: Words & { publish: number; send_to: string };
  /** What an edited draft said as the user was shown it. */
  known: Words;
}

type Words = Pick<AnnouncementForm, 'title' | 'body'>;

const isSame = (one: Words, other: Words | undefined) =>
  one.title === other?.title && one.body === other.body;

/** Whoever corrects a draft must have seen how others did meanwhile. One that is gone is for the service to refuse. */
async function checkKnown(sending: Sending, id: string) {
  const asked = { page: 1, first: 9999, type: 'Company', title: '', status: 'Drafted' };
  const { announcements } = await askService(announcementsListQuery, asked);
  const draft = withoutGaps(announcements?.data).find((one) => one.id === id);
  if (!draft) return;
  const present = { title: draft.title ?? '', body: draft.body ?? '' };
  if (isSame(present, sending.known) || isSame(present, sending.sent)) return;
  sending.known = present;
  throw new ChangedMeanwhile();
}

/** Saves an announcement: a new one, and its publication, once for each form that is opened. */
export async function sendAnnouncement(
  attempts: Sending,
  form: AnnouncementForm,
  { id, isPublished }: Saving,
) {
  const { title, body, files } = form;
  const variables = {
    type: 'Company',
    title,
    body,
    publish: isPublished ? 1 : 0,
    send_to: audienceOf(form),
  };
  async function list(named = title, status = isPublished ? 'Published' : 'Drafted') {
    const asked = { page: 1, first: 20, type: 'Company', title: named, status };
    return withoutGaps((await askService(announcementsListQuery, asked)).announcements?.data);
  }

  if (id) {
    const isPublic = async (named: string) =>
      (await list(named, 'Published')).some((published) => published.id === id);
    return sendOnce(attempts, {
      async send() {
        const { sent } = attempts;
        // What everybody can read by now is never changed in silence.
        if (sent?.publish && (await isPublic(sent.title))) throw savedAfterAll();
        await checkKnown(attempts, id);
        attempts.sent = variables;
        const { data } = await client.mutate({
          mutation: editAnnouncementMutation,
          variables: { id, ...variables },
        });
        return recordOf(data?.change_announcement, 'Announcement');
      },
      // Nothing tells whom a draft is for: it can only be saved again, which does no harm.
      isDone: async () =>
        isPublished && JSON.stringify(variables) === JSON.stringify(attempts.sent) && isPublic(title),
    });
  }
  return sendNew(attempts, {
    async send() {
      const { data } = await client.mutate({
        mutation: storeAnnouncementMutation,
        variables: { ...variables, file: files[0] },
      });
      return recordOf(data?.store_announcement, 'Announcement');
    },
    list: () => list(),
    isSent: (sent) => sent.title === title && sent.body === body && sent.user?.name === readProfile()?.name,
    entered: [variables, files],
  });
}

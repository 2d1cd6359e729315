import { client } from '../../../api/client';
import {
  announcementsListQuery,
  editAnnouncementMutation,
  storeAnnouncementMutation,
} from '../../../api/documents/workplace-services';
import { recordOf } from '../../../api/errors';
import { type Attempts, sendNew } from '../../../api/sendNew';
import { type LastAttempt, sendOnce } from '../../../api/sendOnce';
import { askService } from '../../../components/answers/askService';
import { readProfile } from '../../../foundation/session';
import { withoutGaps } from '../../../foundation/withoutGaps';
import { type AnnouncementForm, audienceOf } from './announcementForm';

interface Saving {
  /** Of the draft that is edited. */
  id: string | null | undefined;
  isPublished: boolean;
}

/** Saves an announcement: a new one, and its publication, once for each form that is opened. */
export async function sendAnnouncement(
  attempts: Attempts & LastAttempt,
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
  const status = isPublished ? 'Published' : 'Drafted';
  async function list() {
    const asked = { page: 1, first: 20, type: 'Company', title, status };
    return withoutGaps((await askService(announcementsListQuery, asked)).announcements?.data);
  }

  if (id) {
    return sendOnce(attempts, {
      async send() {
        const { data } = await client.mutate({
          mutation: editAnnouncementMutation,
          variables: { id, ...variables },
        });
        return recordOf(data?.change_announcement, 'Announcement');
      },
      // Nothing tells whom a draft is for: it can only be saved again, which does no harm.
      isDone: async () => isPublished && (await list()).some((published) => published.id === id),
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
    list,
    isSent: (sent) => sent.title === title && sent.body === body && sent.user?.name === readProfile()?.name,
    entered: [variables, files],
  });
}

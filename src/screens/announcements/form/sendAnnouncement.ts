import { client } from '@/api/client';
import {
  announcementsListQuery,
  editAnnouncementMutation,
  storeAnnouncementMutation,
} from '@/api/documents/workplace-services';
import { recordOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isWorded, type Wording, wordingNow } from '../wording';
import { type AnnouncementForm, audienceOf } from './announcementForm';

interface Saving {
  /** Of the draft that is edited. */
  id: string | null | undefined;
  isPublished: boolean;
}

/** What an open form knows of its draft, and of the attempts to save a new one. */
export interface Writing extends Known<Wording> {
  attempts: Attempts;
}

/** Saves an announcement: a new one, and its publication, once for each form that is opened. */
export function sendAnnouncement(writing: Writing, form: AnnouncementForm, { id, isPublished }: Saving) {
  const { title, body, files } = form;
  const variables = {
    type: 'Company',
    title,
    body,
    publish: isPublished ? 1 : 0,
    send_to: audienceOf(form),
  };

  if (id) {
    const wanted = { title, body, isPublished };
    // Where nothing but the audience changes, the draft doesn't tell: it can be saved again without harm.
    const isTold = !isWorded(writing.shown, wanted);
    return sendChange(writing, {
      lookUp: () => wordingNow(id),
      isDone: (present) => isTold && isWorded(present, wanted),
      entered: variables,
      async send() {
        const { data } = await client.mutate({
          mutation: editAnnouncementMutation,
          variables: { id, ...variables },
        });
        return recordOf(data?.change_announcement, 'Announcement');
      },
    });
  }
  return sendNew(writing.attempts, {
    async send() {
      const { data } = await client.mutate({
        mutation: storeAnnouncementMutation,
        variables: { ...variables, file: files[0] },
      });
      return recordOf(data?.store_announcement, 'Announcement');
    },
    async list() {
      const status = isPublished ? 'Published' : 'Drafted';
      const asked = { page: 1, first: 20, type: 'Company', title, status };
      return withoutGaps((await askService(announcementsListQuery, asked)).announcements?.data);
    },
    isSent: (sent) => sent.title === title && sent.body === body && sent.user?.name === readProfile()?.name,
    entered: [variables, files],
  });
}

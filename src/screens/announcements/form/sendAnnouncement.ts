/*
 * Turns a filled-in form into the input of the service and saves it, as a new announcement or as a
 * change of a draft. Both ways build the same input, then hand sendNew or sendChange the request
 * together with the means to recognise its result in what the service holds.
 */
import { isAlike, saysWhatWasSent } from '@/api/alike';
import { client } from '@/api/client';
import {
  announcementsListQuery,
  editAnnouncementMutation,
  storeAnnouncementMutation,
} from '@/api/documents/workplace-services';
import { savedOf } from '@/api/errors';
import { type Known, sendChange } from '@/api/sendChange';
import { type Attempts, sendNew } from '@/api/sendNew';
import { askService } from '@/components/answers/askService';
import { readProfile } from '@/foundation/session';
import { announcementsUnder, statusOf, type Wording, wordingNow } from '../wording';
import { type AnnouncementForm, audienceOf } from './announcementForm';

/**
 * The title goes out as typed, spaces included; whatever compares it later has to allow for that.
 * The audience travels as JSON text inside the input.
 */
const announcementInput = (form: AnnouncementForm) => ({
  type: 'Company',
  title: form.title,
  body: form.body,
  publish: form.isPublished ? 1 : 0,
  send_to: audienceOf(form),
});

/** Saves a new announcement, once. */
export function addAnnouncement(attempts: Attempts, form: AnnouncementForm) {
  const input = announcementInput(form);
  const title = form.title.trim();
  return sendNew(attempts, {
    async send() {
      // One file goes along, the first; with none chosen this is undefined.
      const variables = { ...input, file: form.files[0] };
      const { data } = await client.mutate({ mutation: storeAnnouncementMutation, variables });
      return savedOf(data?.store_announcement);
    },
    // Looks under the tab where the new one would stand, narrowed by its title: a form with
    // isPublished set asks for 'Published'.
    async list() {
      const asked = { ...announcementsUnder(statusOf(form), title), page: 1 };
      return (await askService(announcementsListQuery, asked)).announcements;
    },
    // Title and author must both match. Both titles are trimmed, so a stored ' Party ' counts as
    // 'Party'.
    isSent: (sent) => saysWhatWasSent([sent.title?.trim(), title], [sent.user?.name, readProfile()?.name]),
    entered: [input, form.files],
  });
}

type Draft = Parameters<typeof wordingNow>[0];

/** Saves what was changed of a draft as it was shown. */
export function changeDraft(known: Known<Wording>, draft: Draft, form: AnnouncementForm) {
  const { title, body, isPublished } = form;
  // Has just the fields of Wording, so that it can be compared with what was shown and with what
  // stands now.
  const wanted = { title, body, isPublished };
  // Where nothing but the audience changes, the draft doesn't tell: it can be saved again without harm.
  const isTold = !isAlike(known.shown, wanted);
  const variables = { id: draft.id, ...announcementInput(form) };
  return sendChange(known, {
    of: ['announcement', draft.id],
    lookUp: () => wordingNow(draft),
    // With 'Party' shown and 'Picnic' wanted, finding 'Picnic' with the same body and state means
    // done. When isTold is false this stays false, since the wording would match before anything
    // was sent.
    isDone: (present) => isTold && isAlike(present, wanted),
    entered: variables,
    async send() {
      const { data } = await client.mutate({ mutation: editAnnouncementMutation, variables });
      return savedOf(data?.change_announcement);
    },
  });
}

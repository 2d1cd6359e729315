import type { Company } from '../company';
import { type Context, caller } from '../context';
import { invalid, missingRight, refusal } from '../errors';
import { pageOf } from '../lists';
import { fileAnswer, userAnswer } from '../people/people';
import { callerWith } from '../rights';
import type { Answer, Input, Mutations, Queries } from '../types';
import { type Announcement, announcementsOf, audienceIn, isFor, writesAnnouncements } from './announcements';

function announcementAnswer(company: Company, announcement: Announcement): Answer<'Announcement'> {
  const author = company.person(announcement.authorId);
  return {
    id: announcement.id,
    title: announcement.title,
    body: announcement.body,
    description: announcement.description,
    user: () => author && userAnswer(company, author),
    file: fileAnswer(company, announcement.fileId),
    published_at: announcement.publishedAt,
    created_at: announcement.createdAt,
  };
}

function callerWhoWrites(context: Context) {
  const asking = caller(context);
  if (!writesAnnouncements(asking)) throw missingRight();
  return asking;
}

/** What was published stays as it is. */
function draftOf(context: Context, id: string | null | undefined) {
  callerWhoWrites(context);
  const draft = announcementsOf(context.company).find((known) => known.id === id);
  if (!draft) throw refusal('This announcement is no longer there');
  if (draft.publishedAt) throw refusal('This announcement is published already');
  return draft;
}

interface SentAnnouncement {
  title?: string | null;
  body?: string | null;
  publish?: number | null;
  send_to?: unknown;
}

/** What the form says of a new announcement and of a draft alike. */
function contentIn(company: Company, { title, body, publish, send_to }: SentAnnouncement) {
  if (!title || !body) {
    const missing = ['This field is required.'];
    throw invalid({ ...(!title && { 'input.title': missing }), ...(!body && { 'input.body': missing }) });
  }
  return { title, body, audience: audienceIn(send_to), publishedAt: publish ? company.now() : undefined };
}

export const announcementQueries: Queries = {
  announcements(
    { status, title, first, page }: { status?: string; title?: string; first: number; page?: number },
    context,
  ) {
    const { company } = context;
    const asking = callerWith(context, 'VIEW_COMPANY_ANNOUNCEMENT', 'BUSINESS_PARTNER_PRIVILEGES');
    const writes = writesAnnouncements(asking);
    const sought = title?.trim().toLowerCase() ?? '';
    const listed = announcementsOf(company)
      .filter(({ publishedAt }) => (publishedAt !== undefined) === (status === 'Published'))
      .filter((one) => writes || (one.publishedAt && isFor(company, asking, one)))
      .filter((one) => one.title.toLowerCase().includes(sought));
    const { paginatorInfo, data } = pageOf(listed, first, page);
    return { paginatorInfo, data: data.map((one) => announcementAnswer(company, one)) };
  },

  activeManagersAndCopiedManagers(_: never, context) {
    const { company } = context;
    caller(context);
    const managerIds = new Set(company.people.map(({ managerId }) => managerId));
    return company.people
      .filter(({ id, isActive }) => isActive && managerIds.has(id))
      .map((manager) => userAnswer(company, manager));
  },
};

export const announcementMutations: Mutations = {
  store_announcement({ file, ...sent }: SentAnnouncement & { file?: Input<'Face'> | null }, context) {
    const { company } = context;
    const author = callerWhoWrites(context);
    const announcement = {
      ...contentIn(company, sent),
      id: company.nextId(),
      authorId: author.id,
      fileId: company.keepInlineFile('announcement', file)?.id,
      createdAt: company.now(),
    };
    announcementsOf(company).unshift(announcement);
    return announcementAnswer(company, announcement);
  },

  change_announcement({ id, ...sent }: SentAnnouncement & { id?: string }, context) {
    const draft = draftOf(context, id);
    Object.assign(draft, contentIn(context.company, sent));
    return announcementAnswer(context.company, draft);
  },

  publish_announcement({ id }: { id: string }, context) {
    draftOf(context, id).publishedAt = context.company.now();
    return true;
  },

  remove_announcement({ id }: { id: string }, context) {
    const draft = draftOf(context, id);
    const announcements = announcementsOf(context.company);
    announcements.splice(announcements.indexOf(draft), 1);
    return true;
  },
};

import { announcementsListQuery } from '@/api/documents/workplace-services';
import { askService } from '@/components/answers/askService';
import { withoutGaps } from '@/foundation/withoutGaps';

/** What others may change of an announcement. Nothing tells whom it is for. */
export interface Wording {
  title: string;
  body: string;
  isPublished: boolean;
}

interface Told {
  title: string | null;
  body: string | null;
}

export const wordingOf = (told: Told | undefined, isPublished = false): Wording => ({
  title: told?.title ?? '',
  body: told?.body ?? '',
  isPublished,
});

export const isWorded = (one: Wording | undefined, other: Wording) =>
  one?.title === other.title && one.body === other.body && one.isPublished === other.isPublished;

/** How an announcement stands now, as a draft or for everybody to read; nothing once it is gone. */
export async function wordingNow(id: string | null): Promise<Wording | undefined> {
  for (const status of ['Drafted', 'Published']) {
    const asked = { page: 1, first: 9999, type: 'Company', title: '', status };
    const { announcements } = await askService(announcementsListQuery, asked);
    const found = withoutGaps(announcements?.data).find((one) => one.id === id);
    if (found) return wordingOf(found, status === 'Published');
  }
  return undefined;
}

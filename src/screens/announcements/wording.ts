import { announcementsListQuery } from '@/api/documents/workplace-services';
import { lookInLists, readFound, shownPageOf } from '@/api/lookInLists';
import { askService } from '@/components/answers/askService';

/** The tabs of the list. Nothing else tells a draft from what everybody reads. */
export type Status = 'Drafted' | 'Published';

/** What others may change of an announcement. Nothing tells whom it is for. */
export interface Wording {
  title: string;
  body: string;
  isPublished: boolean;
}

export const statusOf = ({ isPublished }: Wording): Status => (isPublished ? 'Published' : 'Drafted');

interface Told {
  id: string | null;
  title: string | null;
  body: string | null;
}

export const wordingOf = (told: Told | undefined, isPublished = false): Wording => ({
  title: told?.title ?? '',
  body: told?.body ?? '',
  isPublished,
});

/** What the list asks for. */
export const announcementsUnder = (status: Status, title = '') => ({
  first: 20,
  type: 'Company',
  title,
  status,
});

const wordedPage = (status: Status) => async (page: number) => {
  const { announcements } = await askService(announcementsListQuery, { ...announcementsUnder(status), page });
  const data = announcements?.data?.map(
    (told) => told && { id: told.id, wording: wordingOf(told, status === 'Published') },
  );
  return announcements && { ...announcements, data };
};

/** How a draft that was shown stands now, also where somebody has published it. */
export const wordingNow = (draft: Told) =>
  readFound(
    lookInLists(
      [wordedPage('Drafted'), wordedPage('Published')],
      ({ id }) => id === draft.id,
      shownPageOf(draft),
    ),
    ({ wording }) => wording,
  );

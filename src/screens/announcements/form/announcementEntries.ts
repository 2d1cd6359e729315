import { entriesOf } from '@/components/form/entries';
import type { Status } from '../wording';
import type { AnnouncementForm } from './announcementForm';

/** The list opens the tab on which a saved one stands. */
export const announcementEntries = entriesOf<AnnouncementForm, Status>('announcement');

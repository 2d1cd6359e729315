import { entriesOf } from '@/components/form/entries';
import type { WorkScheduleFormState } from './scheduleForm';

/** The list of drafts shows the work group for which a schedule was drawn. */
export const scheduleEntries = entriesOf<WorkScheduleFormState, string | null>('schedule');

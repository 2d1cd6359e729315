import { entriesOf } from '@/components/form/entries';
import type { AssignmentFormState } from './assignmentForm';

/** By what the list finds an assignment that was saved. */
export type SavedAssignment = Pick<AssignmentFormState, 'isFlex' | 'from'>;

export const assignmentEntries = entriesOf<AssignmentFormState, SavedAssignment>('assignment');

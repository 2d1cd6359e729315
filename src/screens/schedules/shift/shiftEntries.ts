import { entriesOf } from '@/components/form/entries';
import type { ShiftFormState } from './shiftForm';

export const shiftEntries = entriesOf<ShiftFormState>('planned shift');

import { entriesOf } from '@/components/form/entries';
import type { ShiftFormState } from './shiftForm';

export const shiftEntries = entriesOf<ShiftFormState>('planned shift');

/** What was half planned goes with its schedule, or with its draft. */
export function forgetShiftsOf(schedule_id: string | null) {
  for (const entry of shiftEntries.current().entries) {
    if (Array.isArray(entry.opensWith) && entry.opensWith[0] === schedule_id) shiftEntries.remove(entry);
  }
}

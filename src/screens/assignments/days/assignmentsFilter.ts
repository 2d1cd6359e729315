import { type Month, thisMonth } from '@/foundation/time';
import type { SavedAssignment } from '../form/assignmentEntries';

type Kind = 'fixed' | 'flex';

export interface AssignmentsFilter {
  /** "YYYY-MM-DD" */
  from: string;
  to: string;
  type: Kind[];
}

/** Everybody's of a month. */
export const everybodys = (month: Month): AssignmentsFilter => ({
  ...month,
  type: ['fixed', 'flex'],
});

/** The filter, changed where it would hide an assignment that was just saved. One of another month shows at the top of its own. */
export function showing(filter: AssignmentsFilter, { from, isFlex }: SavedAssignment): AssignmentsFilter {
  const kind = isFlex ? 'flex' : 'fixed';
  const isWithin = !from || (filter.from <= from && from <= filter.to);
  return {
    ...(isWithin ? filter : thisMonth(from)),
    type: filter.type.includes(kind) ? filter.type : [...filter.type, kind],
  };
}

import { type Month, thisMonth } from '@/foundation/time';
import type { SentAssignment } from '@/navigation/routes';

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

/** The filter, changed where it would hide an assignment that was just sent. One of another month shows at the top of its own. */
export function showing(filter: AssignmentsFilter, { from, isFlex }: SentAssignment): AssignmentsFilter {
  const kind = isFlex ? 'flex' : 'fixed';
  const isWithin = !from || (filter.from <= from && from <= filter.to);
  return {
    ...(isWithin ? filter : thisMonth(from)),
    type: filter.type.includes(kind) ? filter.type : [...filter.type, kind],
  };
}

import type { allEmployeesQuery } from '@/api/documents/employees';
import type { ResultOf } from '@/api/graphql';
import { shownDate } from '@/foundation/shownDate';

type Page = NonNullable<ResultOf<typeof allEmployeesQuery>['users']>;

/** An employee on the board. */
export type EmployeeBoardEntry = NonNullable<NonNullable<Page['data']>[number]>;

/** One shift or sign-in of the board's day. */
export type DayRecord = NonNullable<NonNullable<EmployeeBoardEntry['emp_multiple_sign_ins']>[number]>;

/** A record that is signed in to or out of for its employee. */
export interface OnBehalfSlot extends DayRecord {
  /** The employee's. */
  id: string;
  name: string | null;
  /** The board's day, YYYY-MM-DD. */
  date: string;
}

/** Tells the controls of one record from those of all others, for whoever hears them. */
export const subjectOf = ({ name, date, work_timing_name }: OnBehalfSlot) =>
  [name, shownDate(date, 'ddd DD/MM'), work_timing_name].filter(Boolean).join(', ');

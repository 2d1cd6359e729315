import type { FETCH_MY_SCHEDULE_QUERY } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { sameId } from '../sameId';

type Rows = ResultOf<typeof FETCH_MY_SCHEDULE_QUERY>['getAvaliableWorktimingsToSignInOut'];

/** One work timing of a shift; on a day without work only its status. */
export type ScheduleRow = Partial<NonNullable<NonNullable<Rows>[number]>>;

/** A shift of the day: its first row, and the other work timings among which the employee chooses. */
export interface Shift extends ScheduleRow {
  alternatives: ScheduleRow[];
}

/** Usually one. */
export const timingsOf = (shift: Shift): readonly ScheduleRow[] => [shift, ...shift.alternatives];

const isSameShift = (one: ScheduleRow, other: ScheduleRow) =>
  sameId(one.applicable_type_config_id, other.applicable_type_config_id) && one.date === other.date;

/** Gathers the rows of each shift, in the order in which the shifts first appear. */
export function normalizeAvailableShifts(rows: readonly (ScheduleRow | null)[] | null | undefined): Shift[] {
  const shifts: Shift[] = [];
  for (const row of rows ?? []) {
    if (!row) continue;
    const shift = shifts.find((known) => isSameShift(known, row));
    if (shift) shift.alternatives.push(row);
    else shifts.push({ ...row, alternatives: [] });
  }
  return shifts;
}

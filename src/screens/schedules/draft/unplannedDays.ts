import type { ScheduleGridRow } from '@/foundation/scheduleGrid';

/** A team or an employee with days that nobody planned, and how many these are. */
export interface Unplanned {
  name: string | null | undefined;
  count: number;
}

/** A planned day off is planned, and a blocked day can't be. */
export const unplannedDays = (rows: readonly ScheduleGridRow[]) =>
  rows
    .map(({ emp_or_work_team: { name }, intervals }): Unplanned => {
      const days = intervals.flatMap(({ data }) => data);
      return { name, count: days.filter(({ shifts, disabled }) => shifts.length === 0 && !disabled).length };
    })
    .filter(({ count }) => count > 0);

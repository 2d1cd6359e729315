import { readOptions } from '@/components/select/selectOptions';
import { type ScheduleGridRow, transformScheduleData } from '@/foundation/scheduleGrid';
import type { Schedule } from '../plannedShifts';

/** The rows of a draft. Wherever one is named, employees who share their name carry their codes. */
export function rowsOf(schedule: Schedule): ScheduleGridRow[] {
  const rows = transformScheduleData(schedule);
  const members = rows.map(({ emp_or_work_team }) => emp_or_work_team);
  const named = readOptions(members, { optionLabel: 'name', optionVal: 'id' });
  return rows.map((row, place) => ({
    ...row,
    emp_or_work_team: { ...row.emp_or_work_team, name: named[place]?.label || null },
  }));
}

import dayjs from 'dayjs';
import type { ScheduleGridDay, ScheduleGridRow } from '@/foundation/scheduleGrid';

/** A team or an employee with days that were probably forgotten, and how many these are. */
export interface Unplanned {
  name: string | null | undefined;
  count: number;
}

const daysOf = ({ intervals }: ScheduleGridRow) => intervals.flatMap(({ data }) => data);

const hasWork = ({ shifts }: ScheduleGridDay) => shifts.some(({ day_off }) => !day_off);

/** A planned day off is planned, and a blocked day can't be. Where all are blocked by now, it is their repetitions that count. */
function openDays(days: ScheduleGridDay[]) {
  const free = days.filter(({ shifts }) => shifts.length === 0);
  return days.every(({ disabled }) => disabled) ? free : free.filter(({ disabled }) => !disabled);
}

const weekdayOf = ({ day }: ScheduleGridDay) => dayjs(day).day();

const week = [0, 1, 2, 3, 4, 5, 6];

/**
 * The longest run of weekdays on which nobody works, in a week that begins again after its end. Where another is as long, nobody can tell
 * which of them was forgotten.
 */
function weekendOf(workdays: ReadonlySet<number>) {
  const runs = week.map((first) => {
    const days = week.map((later) => (first + later) % week.length);
    const end = days.findIndex((day) => workdays.has(day));
    return days.slice(0, end);
  });
  const [longest = [], next = []] = runs.sort((one, other) => other.length - one.length);
  return longest.length > next.length ? longest : [];
}

/** Among more free days in a row some were forgotten, also where a draft ends before them. */
const LONGEST_WEEKEND = 2;

/**
 * Whose days nobody planned, the most first. The weekend is free; only who has no work in the whole draft was forgotten as such.
 */
export function unplannedDays(rows: readonly ScheduleGridRow[]): Unplanned[] {
  const allDays = rows.flatMap(daysOf);
  const weekend = weekendOf(new Set(allDays.filter(hasWork).map(weekdayOf)));
  const drafted = new Set<number>(allDays.map(weekdayOf));
  const outside = weekend.filter((weekday) => !drafted.has(weekday));
  return rows
    .map((row) => {
      const days = daysOf(row);
      const open = openDays(days);
      const free = open.filter((day) => weekend.includes(weekdayOf(day)));
      const inRow = new Set([...outside, ...free.map(weekdayOf)]);
      const hasWeekend = days.some(hasWork) && inRow.size <= LONGEST_WEEKEND;
      return { name: row.emp_or_work_team.name, count: open.length - (hasWeekend ? free.length : 0) };
    })
    .filter(({ count }) => count > 0)
    .sort((one, other) => other.count - one.count);
}

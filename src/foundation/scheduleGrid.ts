import dayjs from 'dayjs';
import { groupBy } from './groups';
import { i18n } from './i18n';
import { dayText } from './time';
import { withoutGaps } from './withoutGaps';

interface Team {
  id?: string | null;
  name?: string | null;
  work_group_id?: string | null;
}

interface Employee {
  id?: string | null;
  name?: string | null;
  user_type?: string | null;
  emp_code?: string | null;
}

interface BlockedRange {
  resource?: string | null;
  start?: string | null;
  end?: string | null;
}

interface Shift {
  id?: string | null;
  /** The row it belongs to: "team-" or "emp-" and an id. */
  resource?: string | null;
  start?: string | null;
  title?: string | null;
  location_name?: string | null;
  day_off?: number | null;
}

interface ScheduleDraft {
  schedule?: {
    teams?: readonly (Team | null)[] | null;
    employees?: readonly (Employee | null)[] | null;
    draft_date?: string | null;
    schedule_days?: number | null;
    /** Days of an interval. */
    break_into?: number | null;
    blockedDates?: readonly (BlockedRange | null)[] | null;
  } | null;
  schedule_shifts?: readonly (Shift | null)[] | null;
}

export type ScheduleGridMember =
  | (Team & { type: 'team'; id: string; work_team_id: string })
  | (Employee & { type: 'emp'; id: string; user_id: string });

export interface ScheduleGridShift {
  id: string | null | undefined;
  work_place: { name: string };
  work_timing: { name: string | undefined };
  /** No work is planned with it. */
  day_off: boolean;
}

export interface ScheduleGridDay {
  day: string;
  shifts: ScheduleGridShift[];
  disabled: boolean;
}

export interface ScheduleGridInterval {
  interval_order: string;
  data: ScheduleGridDay[];
}

export interface ScheduleGridRow {
  emp_or_work_team: ScheduleGridMember;
  intervals: ScheduleGridInterval[];
}

/** The days of the draft, cut into intervals; without a usable length all of them are one interval. */
function intervalDays({ draft_date, schedule_days, break_into }: NonNullable<ScheduleDraft['schedule']>) {
  if (!draft_date || !schedule_days) return [];

  const length = break_into && Number.isInteger(break_into) && break_into > 0 ? break_into : schedule_days;
  const days = Array.from({ length: schedule_days }, (_, index) =>
    dayText(dayjs(draft_date).add(index, 'day')),
  );
  return Array.from({ length: Math.ceil(schedule_days / length) }, (_, index) =>
    days.slice(index * length, (index + 1) * length),
  );
}

const gridShift = ({ id, title, location_name, day_off }: Shift): ScheduleGridShift => ({
  id,
  work_place: { name: location_name || i18n.t('none') },
  work_timing: { name: title || (day_off ? i18n.t('day off') : undefined) },
  day_off: Boolean(day_off),
});

function membersOf({ teams, employees }: NonNullable<ScheduleDraft['schedule']>): ScheduleGridMember[] {
  const teamMembers = (teams ?? []).flatMap((team) =>
    team?.id ? { ...team, type: 'team' as const, id: team.id, work_team_id: team.id } : [],
  );
  const employeeMembers = (employees ?? []).flatMap((employee) =>
    employee?.id ? { ...employee, type: 'emp' as const, id: employee.id, user_id: employee.id } : [],
  );
  return [...teamMembers, ...employeeMembers];
}

/** One row for each team, then for each employee, with every day of the draft. */
export function transformScheduleData({ schedule, schedule_shifts }: ScheduleDraft): ScheduleGridRow[] {
  if (!schedule) return [];

  const intervals = intervalDays(schedule);
  const shiftsByPlace = groupBy(
    withoutGaps(schedule_shifts),
    ({ resource, start }) => `${resource} ${start}`,
  );
  const blocked = (schedule.blockedDates ?? []).flatMap((range) =>
    range?.start && range.end
      ? { resource: range.resource, start: dayText(range.start), end: dayText(range.end) }
      : [],
  );

  return membersOf(schedule).map((member) => {
    const resource = `${member.type}-${member.id}`;
    const blockedHere = blocked.filter((range) => range.resource === resource);
    const gridDay = (day: string): ScheduleGridDay => ({
      day,
      shifts: (shiftsByPlace.get(`${resource} ${day}`) ?? []).map(gridShift),
      disabled: blockedHere.some(({ start, end }) => start <= day && day <= end),
    });

    return {
      emp_or_work_team: member,
      intervals: intervals.map((days, index) => ({
        interval_order: String(index + 1),
        data: days.map(gridDay),
      })),
    };
  });
}

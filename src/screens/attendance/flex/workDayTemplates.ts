import dayjs from 'dayjs';
import type { GET_AVIALABLE_WORKDAY_TEMPLATES } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { LONGEST_LIKELY_WORK, NIGHT_ENDS_AT } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';

type RowOf<List> = NonNullable<NonNullable<List> extends readonly (infer Row)[] ? Row : never>;

type Answer = ResultOf<typeof GET_AVIALABLE_WORKDAY_TEMPLATES>;

/** The frame of a day on flexible hours, with what was worked in it so far. */
export type WorkDayTemplate = Partial<RowOf<Answer['getAvailableWorkDayTemplates']>>;
export type Clockin = Partial<RowOf<WorkDayTemplate['clockIns']>>;
export type LeaveOfDay = Partial<RowOf<WorkDayTemplate['leaveRequests']>>;

export const DAY_OFF = 'Day Off';

interface Marked {
  show_in_out?: string | null;
}

const isClosed = ({ show_in_out }: Marked) => show_in_out === 'clockIn' || show_in_out === 'hide';

/** What can be done next, after the latest clock-in of the day if there is one. */
export function buttonOf(
  template: Marked & Pick<WorkDayTemplate, 'status'>,
  latest: Marked | undefined,
): 'clock in' | 'clock out' | null {
  if (template.status === DAY_OFF) return null;
  if (template.show_in_out === 'clockIn' && (!latest || isClosed(latest))) return 'clock in';
  return latest?.show_in_out === 'Sign Out' ? 'clock out' : null;
}

interface Worked {
  clockIns?: readonly (Clockin | null)[] | null;
}

/** When each stretch of work of a day has begun and, as far as it has, ended. */
export const timesOfWork = (templates: readonly Worked[] = []) =>
  templates
    .flatMap(({ clockIns }) => withoutGaps(clockIns))
    .map(({ clock_in_time, clock_out_time }) => ({ clock_in_time, clock_out_time }));

/** When somebody clocked in, from the first time on. */
const beginningsOf = (times: ReturnType<typeof timesOfWork>) =>
  times.flatMap(({ clock_in_time }) => clock_in_time || []).sort();

/** The beginning of the newest stretch of work without an end. */
export const newestOpen = (templates?: readonly Worked[]) =>
  beginningsOf(timesOfWork(templates).filter(({ clock_out_time }) => !clock_out_time)).at(-1);

export const isNight = (now = dayjs()) => now.hour() < NIGHT_ENDS_AT;

/**
 * Whether somebody who hasn't clocked in today is still at work since yesterday. In the morning the whole of that day counts: whoever
 * clocked in once more in the evening has gone to bed since.
 */
export function isStillAtWork(yesterday: readonly Worked[] | undefined, now = dayjs()) {
  const newest = newestOpen(yesterday);
  if (!newest) return false;
  const [first] = beginningsOf(timesOfWork(yesterday));
  return now.diff(isNight(now) ? newest : first, 'hour', true) < LONGEST_LIKELY_WORK;
}

/** Hours and minutes of an "HH:mm:ss". */
export const hoursAndMinutes = (duration: string | null | undefined) => duration?.slice(0, 5);

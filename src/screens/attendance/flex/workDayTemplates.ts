import type { GET_AVIALABLE_WORKDAY_TEMPLATES } from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import { withoutGaps } from '@/foundation/withoutGaps';
import { calculateElapsedSeconds } from '../home/workedTime';

type RowOf<List> = NonNullable<NonNullable<List> extends readonly (infer Row)[] ? Row : never>;

type Answer = ResultOf<typeof GET_AVIALABLE_WORKDAY_TEMPLATES>;

/** The frame of a day on flexible hours, with what was worked in it so far. */
export type WorkDayTemplate = Partial<RowOf<Answer['getAvailableWorkDayTemplates']>>;
export type Clockin = Partial<RowOf<WorkDayTemplate['clockIns']>>;
export type LeaveOfDay = Partial<RowOf<WorkDayTemplate['leaveRequests']>>;

interface Marked {
  show_in_out?: string | null;
}

const isClosed = ({ show_in_out }: Marked) => show_in_out === 'clockIn' || show_in_out === 'hide';

/** What can be done next, after the latest clock-in of the day if there is one. */
export function buttonOf(template: Marked, latest: Marked | undefined): 'clock in' | 'clock out' | null {
  if (template.show_in_out === 'clockIn' && (!latest || isClosed(latest))) return 'clock in';
  return latest?.show_in_out === 'Sign Out' ? 'clock out' : null;
}

/** In hours. Whoever came longer ago has rather forgotten to clock out: the next clock-in asks them when that was. */
const LONGEST_WORK = 12;

interface Worked {
  clockIns?: readonly (Clockin | null)[] | null;
}

/** Whether somebody is still at work since a clock-in of this day, be it past midnight. */
export const isAtWork = (templates: readonly Worked[] = [], now = Date.now()) =>
  templates
    .flatMap(({ clockIns }) => withoutGaps(clockIns))
    .some(
      ({ show_in_out, clock_in_time }) =>
        show_in_out === 'Sign Out' && calculateElapsedSeconds(clock_in_time ?? '', now) < LONGEST_WORK * 3600,
    );

/** When each stretch of work of a day has ended, as far as it has. */
export const endsOfWork = (templates: readonly Worked[]) =>
  templates.flatMap(({ clockIns }) => withoutGaps(clockIns)).map(({ clock_out_time }) => clock_out_time);

/** Hours and minutes of an "HH:mm:ss". */
export const hoursAndMinutes = (duration: string | null | undefined) => duration?.slice(0, 5);

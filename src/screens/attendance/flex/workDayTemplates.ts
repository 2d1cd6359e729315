import type { GET_AVIALABLE_WORKDAY_TEMPLATES } from '../../../api/documents/attendance';
import type { ResultOf } from '../../../api/graphql';

type RowOf<List> = NonNullable<NonNullable<List> extends readonly (infer Row)[] ? Row : never>;

type Answer = ResultOf<typeof GET_AVIALABLE_WORKDAY_TEMPLATES>;

/** The frame of a day on flexible hours, with what was worked in it so far. */
export type WorkDayTemplate = Partial<RowOf<Answer['getAvailableWorkDayTemplates']>>;
export type Clockin = Partial<RowOf<WorkDayTemplate['clockIns']>>;
export type LeaveOfDay = Partial<RowOf<WorkDayTemplate['leaveRequests']>>;

/** The rows that are there, of a list that may not be. */
export const rowsOf = <Row>(list: readonly (Row | null)[] | null | undefined) =>
  (list ?? []).filter((row) => row !== null);

export const latestClockin = ({ clockIns }: WorkDayTemplate): Clockin | undefined => rowsOf(clockIns).at(-1);

const isClosed = (clockin: Clockin | undefined) =>
  !clockin || clockin.show_in_out === 'clockIn' || clockin.show_in_out === 'hide';

/** What can be done next; the latest clock-in decides. */
export function buttonOf(template: WorkDayTemplate) {
  const latest = latestClockin(template);
  if (template.show_in_out === 'clockIn' && isClosed(latest)) return 'clock in';
  return latest?.show_in_out === 'Sign Out' ? 'clock out' : null;
}

/** Hours and minutes of an "HH:mm:ss". */
export const hoursAndMinutes = (duration: string | null | undefined) => duration?.slice(0, 5);

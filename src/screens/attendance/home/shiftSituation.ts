import dayjs from 'dayjs';
import { LEAVE_STATUSES } from '@/foundation/requests';
import { today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import type { ScheduleRow } from './shiftCards';

/** What the service calls a day on which nobody expects work. */
const restStatuses = ['Weekend', 'Holiday', 'Day Off', ...Object.values(LEAVE_STATUSES)];

export const offersNothing = ({ show_in_out }: ScheduleRow) => show_in_out?.toLowerCase() === 'hide';

/** The company's own kinds of leave have any name; what they share is that there is no shift. */
const isRestDay = (row: ScheduleRow) =>
  offersNothing(row) && (!row.actual_work_timing_id || restStatuses.includes(row.sign_in_out_status ?? ''));

const canSignIn = ({ show_in_out, sign_in_id }: ScheduleRow) => show_in_out === 'sign_in' && !sign_in_id;

const canSignOut = ({ show_in_out }: ScheduleRow) => show_in_out === 'sign_out';

const isToCome = ({ date }: ScheduleRow) => Boolean(date) && String(date) > today();

const hasRecord = ({ sign_in_id, sign_in_time }: ScheduleRow) => Boolean(sign_in_id || sign_in_time);

const isAtWork = ({ sign_in_time, sign_out_time }: ScheduleRow) => Boolean(sign_in_time) && !sign_out_time;

function lineOf(row: ScheduleRow) {
  if (canSignIn(row)) return 'window';
  if (isRestDay(row) || (row.sign_in_id && !row.sign_in_time)) return 'status';
  if (isAtWork(row)) return 'sign-in';
  return !hasRecord(row) && (isToCome(row) || offersNothing(row)) ? 'window' : null;
}

/** When signing in ends. A time alone belongs to the day of the shift, or to the next one where the window runs past midnight. */
function closesAt({ date, sign_in_start_time: from, sign_in_end_time: until }: ScheduleRow) {
  if (!until) return dayjs(date).endOf('day');
  if (until.includes('-')) return dayjs(until);
  const end = dayjs(`${date} ${until}`);
  const isNextDay = until < (from?.split(/[ T]/).at(-1) ?? '');
  return isNextDay ? end.add(1, 'day') : end;
}

/** Nobody came, and nobody can come any more. */
const isMissed = (row: ScheduleRow) =>
  lineOf(row) === 'window' && offersNothing(row) && closesAt(row).isBefore(dayjs());

/** Whether the service's word for the day has to be read: "Weekend", or "Absent" below the window of a missed shift. */
export const isNamedByStatus = (row: ScheduleRow) => lineOf(row) === 'status' || isMissed(row);

function buttonOf(row: ScheduleRow) {
  if (canSignIn(row)) return 'sign in';
  return canSignOut(row) ? 'sign out' : null;
}

/** What the card of a shift shows. */
export const situationOf = (row: ScheduleRow) => ({
  /** When signing in is or will be possible, how the service calls the day, or when and where the work began. */
  line: lineOf(row),
  hasClock: isAtWork(row) && canSignOut(row),
  isFinished: Boolean(row.sign_in_time && row.sign_out_time),
  button: buttonOf(row),
});

/** Whether a day has nothing left to begin or to end. */
export const isOver = (rows: readonly (ScheduleRow | null)[] | null | undefined) =>
  withoutGaps(rows).every((row) => !buttonOf(row));

/** Where remote work is done; the service marks it with numbers, their texts or flags. */
export function remoteWork({ from_home, from_field }: ScheduleRow) {
  if (!Number(from_home)) return null;
  return Number(from_field) ? 'field' : 'home';
}

/** Where work began or ended: at a part of the workplace, or just there. Some workplaces have no name but a number. */
export const placeName = (part: string | null | undefined, workplace: string | null | undefined) =>
  part || (/^\d+$/.test(workplace?.trim() ?? '') ? '' : workplace);

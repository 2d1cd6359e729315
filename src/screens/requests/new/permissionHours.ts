import dayjs from 'dayjs';
import { clockText, dayText, timeToSeconds, USUAL_HOURS } from '@/foundation/time';
import type { RequestForm } from './requestForm';

const HOUR = 3600;

/** Seconds of a time, moved on by half a day until it isn't too early: nobody looks at AM and PM. */
function notBefore(earliest: number, time: string) {
  let seconds = timeToSeconds(time) ?? 0;
  while (seconds < earliest) seconds += 12 * HOUR;
  return seconds;
}

/** "YYYY-MM-DD HH:mm" of so many seconds after a day has begun, and be it on the next day. */
const momentOf = (date: string | undefined, seconds: number) =>
  `${dayText(dayjs(date).add(Math.floor(seconds / (24 * HOUR)), 'day'))} ${clockText(seconds % (24 * HOUR), false)}`;

/** When work begins, "HH:mm:ss", and how many hours it lasts, as far as that is known. */
export interface Timing {
  sign_in_start_time?: string | null;
  work_hours?: number | null;
}

/** Up to two hours before the work begins, but for times that come once more before it ends. */
function earliestOf({ sign_in_start_time, work_hours }: Timing) {
  const hoursBefore = Math.min(Math.max(12 - (work_hours ?? USUAL_HOURS), 0), 2);
  return (timeToSeconds(sign_in_start_time) ?? 0) - hoursBefore * HOUR;
}

/** Where nobody knows when the work begins, a typed hour is one from then on. */
const EARLY = '06:00';

/** From when on ("HH:mm") a typed hour is meant: the fields show the half of the day that goes out. */
export function typedHoursFrom({ timeFrom }: Pick<RequestForm, 'timeFrom'>, timing?: Timing | null) {
  const from = timing?.sign_in_start_time ? clockText(Math.max(earliestOf(timing), 0), false) : EARLY;
  return { from, to: timeFrom?.slice(-5) ?? from };
}

/**
 * From when to when a permission lasts, on the request's day or in the night after it: not long before the work begins, and never
 * backwards.
 */
export function permissionHours(
  { date, timeFrom, timeTo }: Pick<RequestForm, 'date' | 'timeFrom' | 'timeTo'>,
  timing?: Timing | null,
) {
  const earliest = earliestOf(timing ?? {});
  const from = timeFrom ? notBefore(earliest, timeFrom.slice(-5)) : undefined;
  const to = timeTo ? notBefore(from ?? earliest, timeTo.slice(-5)) : undefined;
  return {
    timeFrom: from === undefined ? undefined : momentOf(date, from),
    timeTo: to === undefined ? undefined : momentOf(date, to),
  };
}

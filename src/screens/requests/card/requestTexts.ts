import type { RequestRecord } from '@/api/records';
import { counted } from '@/foundation/counted';
import { DAY_OFF } from '@/foundation/requests';
import { shownDate } from '@/foundation/shownDate';
import { daysBetween, timeToSeconds } from '@/foundation/time';
import { permissions } from '../new/requestKinds';

type Translate = (key: string) => string;
type TranslateFirst = (keys: string | string[]) => string;

type RequestDays = Partial<Pick<RequestRecord, 'requestType' | 'req_day' | 'time_from' | 'time_to'>>;

/** A day of a request, the way all its texts show it. */
export const shownDay = (day: string | null | undefined) => (day ? shownDate(day) : '');

/** From the first to the last day, both counted. */
const calculateDays = (from: string, to: string) => daysBetween(from, to) + 1;

/** "01 Mar 2024 ~ 03 Mar 2024 ( 3 days )" */
export function leaveText(from: string | null, to: string | null, t: Translate) {
  if (!from) return '--';
  const days = calculateDays(from, to ?? from);
  const first = shownDay(from);
  return `${days > 1 ? `${first} ~ ${shownDay(to)}` : first} ( ${counted('days', days, t)} )`;
}

/** The day on which the hours of a permission lie: of a night shift it may be the one after the shift's own. */
export const dayOfHours = ({ req_day, time_from }: RequestDays) =>
  shownDay(time_from?.includes('-') ? time_from : req_day);

const isMidnight = (moment: string) => ['', '00:00'].includes(moment.slice(11, 16));

/** The day that a request is for, or all its days where it ends on another one; times within them belong to other texts. */
export function daysText(request: RequestDays, t: Translate) {
  const { requestType, req_day, time_from, time_to } = request;
  if (permissions.includes(requestType?.id ?? '')) return dayOfHours(request);
  const isRange =
    time_from && time_to && isMidnight(time_from) && time_to.slice(0, 10) > time_from.slice(0, 10);
  return isRange ? leaveText(time_from, time_to, t) : shownDay(req_day ?? time_from);
}

type Leave = Pick<RequestRecord, '__typename' | 'requestType' | 'time_from' | 'time_to' | 'interval_in_time'>;

/** The days of a leave. On flexible hours people take hours of a single one: "01 Mar 2024 ( 3 hours )". */
export function takenText(leave: Leave, t: Translate) {
  const { __typename, requestType, time_from, time_to, interval_in_time } = leave;
  const isOneDay = time_from && calculateDays(time_from, time_to ?? time_from) === 1;
  if (__typename !== 'FlexRequest' || requestType?.id === DAY_OFF || !isOneDay)
    return leaveText(time_from, time_to, t);
  const hours = timeToSeconds(interval_in_time) ? durationText(interval_in_time, t) : '';
  return `${shownDay(time_from)} ${hours}`.trim();
}

/** The kind of a request, as the service calls it in any letter case. */
export function typeText({ requestType }: Pick<RequestRecord, 'requestType'>, t: TranslateFirst) {
  const name = requestType?.name ?? '--';
  return t([name.toLowerCase(), name]);
}

/** Whose request it is and what is asked for, for what stands apart from its card. */
export const subjectOf = (request: RequestRecord, t: TranslateFirst) =>
  [request.employee?.user?.name, typeText(request, t), daysText(request, t)] as const;

/** "( 1 hour + 5 minutes )" of a text that begins "HH:MM"; parts that are zero are left out. */
export function durationText(interval: string | null | undefined, t: Translate) {
  if (!interval) return '';
  const [hours = 0, minutes = 0] = interval.split(':').map(Number);
  const parts = [
    hours > 0 && counted('hours', hours, t),
    (minutes > 0 || hours === 0) && counted('minutes', minutes, t),
  ];
  return `( ${parts.filter(Boolean).join(' + ')} )`;
}

/** Of a half day: which half is taken. Of an open request: what it asks for. */
export function wordsOf({ add_info }: Partial<Pick<RequestRecord, 'add_info'>>) {
  return add_info && 'data' in add_info && typeof add_info.data === 'string' ? add_info.data : '';
}

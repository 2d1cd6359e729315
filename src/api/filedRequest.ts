import { localizeFns } from '@/foundation/localize';
import { isRecord } from './errors';

/** The number of the new request, which every kind is answered with in its own way; a refusal is thrown. */
export function numberOf(answer: unknown) {
  const outcome = isRecord(answer) ? answer : {};
  const request = outcome.flex_request ?? outcome.request ?? outcome;
  if (isRecord(request) && typeof request.id === 'string') return request.id;
  throw new Error(String(outcome.message || localizeFns('Something went wrong')));
}

export interface FiledTimes {
  req_day: string | null;
  time_from: string | null;
  time_to: string | null;
}

interface EnteredTimes {
  /** The day of a request that has no first and last one. */
  date?: string;
  timeFrom?: string;
  timeTo?: string;
}

/** The service adds seconds to moments. What it doesn't tell can't differ. */
const says = (told: string | null, sent: string | undefined) => !told || !sent || told.startsWith(sent);

/** Whether a request is for the days, or the hours, that were entered. */
export const isFor = (
  { req_day, time_from, time_to }: FiledTimes,
  { date, timeFrom, timeTo }: EnteredTimes,
) => (timeFrom ? says(time_from, timeFrom) : says(req_day, date)) && says(time_to, timeTo);

import { including, today } from '@/foundation/time';
import { withoutGaps } from '@/foundation/withoutGaps';
import { client } from './client';
import { requestsQuery } from './documents/request-review';
import { recordOf, savedOf } from './errors';
import { joined, type ListPage } from './lookInLists';

/** The number of the new request, which every kind is answered with in its own way; a refusal is thrown. */
export function numberOf(answer: object | null | undefined) {
  const outcome: object = recordOf(answer);
  const { flex_request, request }: { flex_request?: object | null; request?: object | null } = outcome;
  const { id }: { id: string } = savedOf(flex_request ?? request ?? outcome);
  return id;
}

export interface FiledTimes {
  req_day?: string | null;
  time_from?: string | null;
  time_to?: string | null;
}

/** The day that a request is for. Some tell only when it begins. */
export const dayOf = ({ req_day, time_from }: FiledTimes) => (req_day ?? time_from)?.slice(0, 10);

interface EnteredTimes {
  /** The day of a request that has no first and last one. */
  date?: string;
  timeFrom?: string;
  timeTo?: string;
}

/** What a request tells of its days, or its hours, beside what was entered. Days may come with a time. */
export function timesOf(
  { req_day, time_from, time_to }: FiledTimes,
  { date, timeFrom, timeTo }: EnteredTimes,
) {
  const days: [told: string | null | undefined, sent: string | undefined][] = timeFrom
    ? [
        [time_from, timeFrom],
        [time_to, timeTo],
      ]
    : [[req_day, date]];
  return days.map(([told, sent]) => [told?.slice(0, sent?.length), sent] as const);
}

/**
 * The period in which a request is listed, whether by its days or by when it was filed. The hours of a permission may lie in the night
 * after its day.
 */
export function periodOf({ timeFrom = '', date = timeFrom, timeTo = date }: EnteredTimes) {
  return including({ from: date.slice(0, 10), to: timeTo.slice(0, 10) }, today());
}

/** Requests under names of their own: those on shifts and those on flexible hours share their numbers. */
export const withNames = <Request extends { __typename: string; id: string | null }>(
  page: ListPage<Request> | null | undefined,
) =>
  page && {
    ...page,
    data:
      page.data &&
      withoutGaps(page.data).map((request) => ({ id: `${request.__typename} ${request.id}`, request })),
  };

const PENDING = 2;
const ACCEPTED = 1;

/** The user's own requests among which a new one will stand. Some need nobody's approval. */
export async function ownRequests(times: EnteredTimes) {
  const inputs = [{ status: PENDING }, { status: ACCEPTED, dateRange: periodOf(times) }];
  const answers = await Promise.all(
    inputs.map((input) => client.query({ query: requestsQuery, variables: { page: 1, input } })),
  );
  return joined(answers.map(({ data }) => withNames(data?.requests)));
}

import { client } from '@/api/client';
import { CANCEL_FLEX_REQUEST, cancelRequestMutation } from '@/api/documents/request-review';
import { isLost, recordOf } from '@/api/errors';
import type { RequestRecord } from '@/api/records';
import { isRefusedUnfound } from '@/api/sendChange';
import { DAY_OFF, NORMAL_LEAVES, SICK_LEAVES, UNPAID_LEAVES } from '@/foundation/requests';
import { decideOn, forgetRequest, type ShownRequest } from '../inbound/decideOn';
import { isFlexRequest } from '../requestKey';

const leavesByDays = [NORMAL_LEAVES, SICK_LEAVES, UNPAID_LEAVES, DAY_OFF];

/** A leave of several days can be ended early: the user says from which day. */
export const needsEndDate = ({ requestType, time_from, time_to }: RequestRecord) =>
  leavesByDays.includes(requestType?.id ?? '') && time_from !== time_to;

async function sendEnd(request: ShownRequest, end_date?: string) {
  const { id } = request;
  if (isFlexRequest(request)) {
    const variables = { input: { id, end_date } };
    const { data } = await client.mutate({ mutation: CANCEL_FLEX_REQUEST, variables });
    return recordOf(data?.cancel_flex_request);
  }
  const { data } = await client.mutate({ mutation: cancelRequestMutation, variables: { id, end_date } });
  return recordOf(data?.cancel);
}

const dayOf = (date: string | null | undefined) => date?.slice(0, 10);

/** Requests, as they are shown, that were to go and of which nobody could tell yet whether they have. */
const inDoubt = new WeakSet<ShownRequest>();

/**
 * Takes a request back as it was shown, or only the days after the end date; on its last day all of it goes. Throws the reason of
 * a refusal.
 */
export async function cancelRequest(request: ShownRequest, end_date?: string) {
  const endDay = dayOf(end_date);
  const isWhole = !endDay || endDay === dayOf(request.time_to);
  forgetRequest(request);
  try {
    return await decideOn(request, {
      isDone: isWhole ? 'gone' : ({ time_to }) => dayOf(time_to) === endDay,
      send: () => sendEnd(request, end_date),
    });
  } catch (error) {
    if (isWhole && inDoubt.has(request) && isRefusedUnfound(error)) return true;
    if (isWhole && isLost(error)) inDoubt.add(request);
    throw error;
  }
}

type Shortened = Partial<Pick<RequestRecord, 'time_from' | 'time_to' | 'status'>>;

const standingOf = ({ status, time_from, time_to }: Shortened) =>
  [status, dayOf(time_from), dayOf(time_to)].join();

/**
 * What the service says is left of a request that was cancelled from a day on; nothing where its answer lacks something. One that
 * repeats what was shown says nothing either: all of it may be gone.
 */
export function leftOf(request: Shortened, answer: Awaited<ReturnType<typeof cancelRequest>>) {
  if (answer === true || !('status' in answer)) return undefined;
  const { status, time_from, time_to } = answer;
  if (!status || !time_from || !time_to || standingOf(answer) === standingOf(request)) return undefined;
  return { status, time_from, time_to };
}

import { inboundRequestsQuery, requestNowQuery, requestsQuery } from '@/api/documents/request-review';
import { unlessRefused } from '@/api/errors';
import { GONE, Gone, lookInLists } from '@/api/lookInLists';
import type { RequestRecord } from '@/api/records';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { forgetEverywhere } from '@/components/form/entries';
import { REQUESTS_STATUS } from '@/foundation/requests';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isFlexRequest, type RequestKey } from '../requestKey';
import { PENDING, requestStatuses } from '../statuses';
import { ALL, statusCodes } from './inboundFilter';

interface Word {
  acceptor: { id: string | null } | null;
  isApproved: boolean | null;
}

/** What others may change of a request. A card or dialog may know only some of it. */
export interface PresentRequest {
  status?: string | null;
  time_from?: string | null;
  time_to?: string | null;
  payable_interval_in_time?: string | null;
  payable_at?: string | null;
  layer_approvals?: readonly (Word | null)[] | null;
  /** The recorded times that a correction would replace; nobody tells them on flexible hours. */
  actual_sign_in_out?: { actualSignIn?: string | null; actualSignOut?: string | null } | null;
  /** The shift that is asked for, on fixed or on flexible hours. */
  workTimingId?: { id?: string | null } | null;
  workDayTemplate?: { id?: string | null } | null;
}

/** A request as it was shown to whoever decides on it. */
export interface ShownRequest extends RequestKey, PresentRequest {
  employee?: { user?: { id?: string | null } | null } | null;
}

const facts = ['status', 'time_from', 'time_to', 'payable_interval_in_time', 'payable_at'] as const;

const timingOf = ({ workTimingId, workDayTemplate }: PresentRequest) => (workTimingId ?? workDayTemplate)?.id;

const recordedOf = (request: PresentRequest) => request.actual_sign_in_out ?? undefined;

/** What holds by now. Where one of the two doesn't tell it, nothing has surely changed. */
const since = <Told>(shown: Told, present: Told) =>
  shown === undefined || present === undefined ? shown : present;

/** What a request says of all that was `shown`. Whose word it has by now is told on no card. */
const standingOf = (request: PresentRequest, shown: PresentRequest) => ({
  ...Object.fromEntries(facts.map((fact) => [fact, since(shown[fact], request[fact])])),
  timing: since(timingOf(shown), timingOf(request)),
  recorded: since(recordedOf(shown), recordedOf(request)),
});

/** The list of one's own requests that showed it. */
function askOwn({ status, time_from, time_to }: ShownRequest, page: number) {
  const code = requestStatuses.find(({ label }) => label === status?.toLowerCase())?.value ?? PENDING;
  const days = { from: time_from?.slice(0, 10), to: time_to?.slice(0, 10) };
  const input = { status: code, dateRange: code === PENDING ? undefined : days };
  return askService(requestsQuery, { page, input }).then(({ requests }) => requests);
}

/** All requests of an employee. */
function askInbound(emp_id: string, page: number) {
  const input = { emp_id, dateRange: {}, status: statusCodes(ALL) };
  return askService(inboundRequestsQuery, { page, input }).then(({ users_requests }) => users_requests);
}

/** The service may refuse to tell a single request, to whoever decides on it or once it is gone: then the lists tell. */
async function lookAmongRequests(request: ShownRequest) {
  const owner = request.employee?.user?.id;
  // Nobody reads through everybody's requests for one of them.
  if (!owner) return undefined;
  const isOwn = owner === readProfile()?.id;
  return lookInLists<RequestRecord>(
    [(page) => (isOwn ? askOwn(request, page) : askInbound(owner, page))],
    (row) => row.id === request.id && isFlexRequest(row) === isFlexRequest(request),
  );
}

/** A request as the service has it by now. */
async function lookUpRequest(request: ShownRequest): Promise<PresentRequest | Gone | undefined> {
  const asked = { id: request.id, isFlex: isFlexRequest(request) };
  const single = await unlessRefused(() => askService(requestNowQuery, asked));
  return single ? (single.flex_request ?? single.get_request ?? GONE) : lookAmongRequests(request);
}

/** Gives up what was half entered to accept a request. */
export const forgetRequest = (request: RequestKey) =>
  forgetEverywhere(`${isFlexRequest(request) ? 'FlexRequest' : 'Request'} ${request.id}`);

interface Decision<Answer> {
  /** Whether the request says by now what is being decided; "gone" where it no longer exists then. */
  isDone: 'gone' | ((present: PresentRequest) => boolean);
  /** What goes along with it and can't be told from the request. */
  entered?: unknown;
  /** It may replace recorded times: then those count, too, which others may have put right. */
  corrects?: boolean;
  send: () => Promise<Answer>;
}

/** Decides on a request, once, and only as it was shown. */
export function decideOn<Answer>(
  request: ShownRequest,
  { isDone, entered, corrects = false, send }: Decision<Answer>,
) {
  const shown = corrects ? request : { ...request, actual_sign_in_out: undefined };
  let found: PresentRequest | undefined;
  return sendChange(
    { shown: standingOf(shown, shown) },
    {
      of: [isFlexRequest(request) ? 'flexible request' : 'request', request.id],
      async lookUp() {
        const present = await lookUpRequest(request);
        // Only one that was there a moment ago is surely gone.
        if (present instanceof Gone) return found && present;
        found = present;
        return present && standingOf(present, shown);
      },
      isDone: () => isDone !== 'gone' && found !== undefined && isDone(found),
      removes: isDone === 'gone',
      entered,
      send,
    },
  );
}

/** Whether the user's word is given. Others may still have to give theirs. */
export const isAcceptedByUser = ({ status, layer_approvals }: PresentRequest) =>
  status === REQUESTS_STATUS.accepted ||
  withoutGaps(layer_approvals).some(
    ({ acceptor, isApproved }) => isApproved && acceptor?.id === readProfile()?.id,
  );

import { requestNowQuery } from '@/api/documents/request-review';
import { unlessRefused } from '@/api/errors';
import { sendChange } from '@/api/sendChange';
import { askService } from '@/components/answers/askService';
import { REQUESTS_STATUS } from '@/foundation/requests';
import { readProfile } from '@/foundation/session';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isFlexRequest, type RequestKey } from '../requestKey';

interface Word {
  acceptor: { id: string | null } | null;
  isApproved: boolean | null;
}

/** What others may change of a request. A card or dialog may know only some of it. */
interface Decidable {
  status?: string | null;
  time_from?: string | null;
  time_to?: string | null;
  payable_interval_in_time?: string | null;
  payable_at?: string | null;
  layer_approvals?: readonly (Word | null)[] | null;
  /** The shift that is asked for, on fixed or on flexible hours. */
  workTimingId?: { id?: string | null } | null;
  workDayTemplate?: { id?: string | null } | null;
}

/** A request as it was shown to whoever decides on it. */
export type ShownRequest = RequestKey & Decidable;

const wordsFor = ({ layer_approvals }: Decidable) =>
  withoutGaps(layer_approvals).map(({ acceptor, isApproved }) => [acceptor?.id, Boolean(isApproved)]);

const facts = ['status', 'time_from', 'time_to', 'payable_interval_in_time', 'payable_at'] as const;

const timingOf = ({ workTimingId, workDayTemplate }: Decidable) => (workTimingId ?? workDayTemplate)?.id;

/** What a request says of all that was `shown`. */
const standingOf = (request: Decidable, shown: Decidable) => [
  ...facts.map((fact) => shown[fact] !== undefined && request[fact]),
  timingOf(shown) !== undefined && timingOf(request),
  shown.layer_approvals !== undefined && wordsFor(request),
];

/** A request as the service has it by now; nothing where it is gone, or not for the user to see. */
async function requestNow(request: RequestKey) {
  const asked = { id: request.id, isFlex: isFlexRequest(request) };
  const found = await unlessRefused(() => askService(requestNowQuery, asked));
  return found?.flex_request ?? found?.get_request ?? undefined;
}

export type PresentRequest = NonNullable<Awaited<ReturnType<typeof requestNow>>>;

interface Decision<Answer> {
  /** Whether the request says by now what is being decided; "gone" where it no longer exists then. */
  isDone: 'gone' | ((present: PresentRequest) => boolean);
  /** What goes along with it and can't be told from the request. */
  entered?: unknown;
  send: () => Promise<Answer>;
}

/** Decides on a request, once, and only as it was shown. */
export function decideOn<Answer>(request: ShownRequest, { isDone, entered, send }: Decision<Answer>) {
  let found: PresentRequest | undefined;
  return sendChange(
    { shown: standingOf(request, request) },
    {
      async lookUp() {
        found = await requestNow(request);
        return found && standingOf(found, request);
      },
      isDone: () => (isDone === 'gone' ? found === undefined : found !== undefined && isDone(found)),
      entered,
      send,
    },
  );
}

/** Whether the user's word is given. Others may still have to give theirs. */
export const isAcceptedByUser = ({ status, layer_approvals }: Decidable) =>
  status === REQUESTS_STATUS.accepted ||
  withoutGaps(layer_approvals).some(
    ({ acceptor, isApproved }) => isApproved && acceptor?.id === readProfile()?.id,
  );

import { isAlike } from '@/api/alike';
import type { LoanRequest } from '@/api/records';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import type { SessionProfile } from '@/foundation/session';
import { isAwaited, isOthersTurn } from '@/foundation/turns';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isPending } from '../loanStatuses';

const toDecide = { reqireMain: [PRIVILEGES.ACCEPT_REJECT_LOAN_REQUEST], allowBP: true };
const businessPartner = { reqireMain: [PRIVILEGES.BUSINESS_PARTNER_PRIVILEGES] };

type Turn = Pick<LoanRequest, 'status' | 'pendingAcceptors' | 'layerApproval'>;

/** Nothing names nobody, as an empty list does. */
const acceptorsOf = ({ pendingAcceptors }: Turn) => pendingAcceptors ?? [];

/** Whether a request waits for the user's word. */
export const canDecide = (user: SessionProfile, request: Turn) =>
  isPending(request) && passesGate(user, toDecide) && isAwaited(user, acceptorsOf(request));

/** Whether the user may decide on a request, but others are asked now. */
export const isWaiting = (user: SessionProfile, request: Turn) =>
  isPending(request) && passesGate(user, toDecide) && isOthersTurn(user, request.pendingAcceptors);

/** Who decides first settles the terms of the loan; those after confirm them. Business partners may always change them. */
export const mayEdit = (user: SessionProfile, request: Turn) =>
  passesGate(user, businessPartner) ||
  acceptorsOf(request).length === 0 ||
  (isAwaited(user, acceptorsOf(request)) &&
    !withoutGaps(request.layerApproval).some(({ level, isApproved }) =>
      isAlike([level, isApproved], [1, true]),
    ));

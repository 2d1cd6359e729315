import type { RequestRecord } from '@/api/records';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { EDIT_ATTENDANCE, OVERTIME } from '@/foundation/requests';
import type { SessionProfile } from '@/foundation/session';
import { isAwaited, isOthersTurn } from '@/foundation/turns';

export const managingRequests = { reqireMain: [PRIVILEGES.MANAGE_EMPLOYEE_REQUESTS], allowBP: true };
const correctingForOthers = { reqireMain: [PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF] };

type Undecided = Pick<RequestRecord, 'status' | 'requestType' | 'canCancel' | 'pending_acceptors'>;

/** What the user may do about somebody's request. */
export function decisionsOn(request: Undecided, user: SessionProfile) {
  const { status, canCancel } = request;
  const type = request.requestType?.id;
  const isManager = passesGate(user, managingRequests);
  // What is paid of overtime can be changed after it was accepted.
  const isOpen = status === 'Pending' || (status === 'Accepted' && type === OVERTIME);
  const isOwnCorrection = type === EDIT_ATTENDANCE && !isManager && passesGate(user, correctingForOthers);

  return {
    mayDecide: isManager && isOpen && isAwaited(user, request.pending_acceptors),
    /** The user may decide on it, but others are asked now. */
    isWaiting: isManager && status === 'Pending' && isOthersTurn(user, request.pending_acceptors),
    mayCancel: Boolean(canCancel) && (status === 'Accepted' || isOwnCorrection),
  };
}

import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import type { SessionProfile } from '@/foundation/session';
import type { AttendanceRecord } from '@/state/types';

/** How a day can be put right from its card: by asking for it, by a manager's own hand, or by looking at what was asked. */
export type Correction = 'request' | 'edit' | 'review';

/** One's own days that one may ask to have corrected. */
const correctable = /^(Ontime|Absent)$|Major|Late|Minor/;

const mayAsk = { reqireMain: [PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS] };
const mayAskForOthers = {
  reqireMain: [PRIVILEGES.APPLY_FOR_EDIT_ATTENDANCE_REQUESTS_ON_BEHALF],
  allowBP: true,
};
const mayEdit = {
  reqireMain: [PRIVILEGES.EDIT_EMPLOYEE_ATTENDANCE, PRIVILEGES.MANAGE_EMPLOYEE_ATTENDANCE],
  allowBP: true,
};

type Day = Pick<AttendanceRecord, 'status' | 'hasPendingEditAttendanceRequests'> & { isOwn: boolean };

export function correctionsOf(
  viewer: SessionProfile,
  { isOwn, status, hasPendingEditAttendanceRequests: isPending }: Day,
): Correction[] {
  if (isOwn) {
    if (!passesGate(viewer, mayAsk)) return [];
    if (isPending) return ['review'];
    return correctable.test(status ?? '') ? ['request'] : [];
  }
  if (passesGate(viewer, mayEdit)) return isPending ? ['edit', 'review'] : ['edit'];
  if (passesGate(viewer, mayAskForOthers)) return [isPending ? 'review' : 'request'];
  return [];
}

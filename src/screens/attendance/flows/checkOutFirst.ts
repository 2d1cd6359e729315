import { showPleaseCheckOutBeforeSingingOutAlert } from '../../../state/actions/checkIns';
import { Store } from '../../../state/store';
import { sameId } from '../sameId';

const isOwn = (userId: string | number | null | undefined) =>
  !userId || sameId(userId, Store.getState().auth.userProfile.id);

/** Whether the signed-in user checks in at places during the day. */
export const mayCheckIn = (userId: string | number | null | undefined) =>
  isOwn(userId) && Boolean(Store.getState().auth.userProfile.attendance_profile?.allow_multiple_check_ins);

/** Stops whoever is still checked in at a place and asks them to check out first; `restart` runs once they have. */
export function mustCheckOutFirst(
  status: string | null | undefined,
  userId: string | number | null | undefined,
  restart: () => void,
) {
  const isCheckedIn = status?.toLowerCase() === 'checkout';
  if (!isCheckedIn || !mayCheckIn(userId)) return false;
  Store.dispatch(showPleaseCheckOutBeforeSingingOutAlert(restart));
  return true;
}

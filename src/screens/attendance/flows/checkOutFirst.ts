import { showPleaseCheckOutBeforeSingingOutAlert } from '@/state/actions/checkIns';
import { isCheckedIn, mayCheckIn as mayUserCheckIn } from '@/state/mayCheckIn';
import { Store } from '@/state/store';

/** Whether the signed-in user checks in at places during the day. */
export const mayCheckIn = (userId: string | number | null | undefined) =>
  mayUserCheckIn(Store.getState().auth.userProfile, userId);

/** Stops whoever is still checked in at a place and asks them to check out first; `restart` runs once they have. */
export function mustCheckOutFirst(
  status: string | null | undefined,
  userId: string | number | null | undefined,
  restart: () => void,
) {
  if (!isCheckedIn(status) || !mayCheckIn(userId)) return false;
  Store.dispatch(showPleaseCheckOutBeforeSingingOutAlert(restart));
  return true;
}

/*
 * Turns actions into partial updates of the auth state. Each entry reads the action, and where
 * needed the present state, and returns only the fields it sets.
 */
import type { AuthState } from '../auth';
import { isCheckedIn } from '../mayCheckIn';
import type { Patches } from '../patches';
import { mergeProfile } from '../profileFacts';

export const unsentAuthPatches: Patches<AuthState> = {
  FETCH_USER_BALANCE_SUCCESS: ({ payload }, { userProfile }) => ({
    userProfile: mergeProfile(userProfile, payload),
  }),
  SELECT_OFFICE: ({ payload }) => ({ selectedOffice: payload }),

  // An action with isOwn false yields no fields, so the user's own flags stay.
  SIGN_IN_SUCCESS: ({ isOwn }) => (isOwn ? { isSignedIn: true, checkedIn: false } : {}),
  SIGN_OUT_SUCCESS: ({ isOwn }) => (isOwn ? { isSignedIn: false, checkedIn: false } : {}),
  FETCH_USER_STATUS_SUCCESS: ({ payload }, { checkedIn }) => {
    // Any hide value other than 'sign_in', or no payload at all, counts as signed out, and that
    // clears checkedIn too.
    const isSignedIn = payload?.hide === 'sign_in';
    return { isSignedIn, checkedIn: isSignedIn && checkedIn };
  },
  GET_SIGN_OUT_INFO_SUCCESS: ({ payload }) => ({ checkedIn: isCheckedIn(payload.checkInOutButtonStatus) }),
};

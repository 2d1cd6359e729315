import type { Reducer } from 'redux';
import type { StoreAction } from './actions';
import { isCheckedIn } from './mayCheckIn';
import { type Patches, patchTables } from './patches';
import { mergeProfile } from './profileFacts';
import type { CachedLocation, Office, SavedAccount, UserProfile } from './types';

/** Who is signed in, and what must outlive a restart. */
export interface AuthState {
  token: string | null;
  userProfile: UserProfile;
  selectedOffice: Office;
  /** What was typed at the last login: it chooses the server as long as there is no token. */
  authForm: { email: string };
  cachedLocation: CachedLocation;
  mac_id?: string | null;
  /** To a shift, and at a place. */
  isSignedIn: boolean;
  checkedIn: boolean;
  /** A shared device that was last used as a kiosk is one again after a restart. */
  isKiosk: boolean;
  /** Whose session the service has ended, until somebody logs in again. */
  endedSession: string;
  isLoading: boolean;
  errorMessage: string;
  loginError: null;
  user: object;
  logingStatus: boolean;
  isLogedIn: boolean;
  isSignInOutLoading: boolean;
}

const initialAuthState: AuthState = {
  token: null,
  userProfile: {},
  selectedOffice: {},
  authForm: { email: '' },
  cachedLocation: { location: null, cachedTime: null },
  mac_id: undefined,
  isSignedIn: false,
  checkedIn: false,
  isKiosk: false,
  endedSession: '',
  isLoading: false,
  errorMessage: '',
  // Nothing changes the rest: it belongs to the stored form.
  loginError: null,
  user: {},
  logingStatus: false,
  isLogedIn: false,
  isSignInOutLoading: false,
};

const signedInAs = ({ access_token, user }: SavedAccount): AuthState => ({
  ...initialAuthState,
  token: access_token,
  userProfile: user,
});

const patches: Patches<AuthState> = {
  LOGING_IN_ATTEMPT: ({ payload }) => ({
    isLoading: true,
    authForm: { email: payload.user.email },
    endedSession: '',
  }),
  LOGED_IN_SUCCESS: ({ payload }) => ({ isLoading: false, token: payload }),
  LOGED_IN_FAILED: ({ payload }) => ({ isLoading: false, errorMessage: payload }),
  SET_MAC_ID: ({ payload }) => ({ mac_id: payload }),

  FETCH_PROFILE_SUCCESS: ({ payload }, { userProfile }) => ({
    userProfile: mergeProfile(userProfile, payload),
    selectedOffice: payload.offices?.[0] ?? payload.office ?? {},
  }),
  FETCH_ATT_PROFILE_DATA: ({ payload }, { userProfile }) => ({
    userProfile: {
      ...userProfile,
      attendance_profile: { ...userProfile.attendance_profile, allow_multiple_check_ins: payload },
    },
  }),
  UPDATE_IMAGE_SUCCESS: ({ payload }, { userProfile }) => ({
    userProfile: mergeProfile(userProfile, payload.user),
  }),
  UPDTAE_USER_LOCALE_SUCCESS: ({ payload }, { userProfile }) => ({
    userProfile: mergeProfile(userProfile, payload.user),
  }),
  UPDATE_TEMP_PASSWORD: (_action, { userProfile }) => ({
    userProfile: { ...userProfile, has_temporary_password: false },
  }),

  FETCH_CHECK_IN_OUTS_SUCCESS: ({ payload }) => ({
    checkedIn: isCheckedIn(payload?.checkInOutButtonStatus),
  }),
  CHECK_IN_SUCCESS: () => ({ checkedIn: true }),
  CHECK_OUT_SUCCESS: () => ({ checkedIn: false }),

  CACHE_LOCATION_SUCCESS: ({ payload }) => ({ cachedLocation: payload }),
  RESET_CACHED_LOCATION: () => ({ cachedLocation: initialAuthState.cachedLocation }),

  KEEP_KIOSK: ({ payload }) => ({ isKiosk: payload }),

  LOG_OUT: () => initialAuthState,
  SESSION_ENDED: ({ payload }) => ({ endedSession: payload.name ?? '' }),
  SWITCH_ACCOUNT: ({ payload }) => signedInAs(payload.account),
  SWITCH_ACCOUNT_ON_LOGGED_OUT: ({ payload }) => signedInAs(payload.account),
};

export const authPatches = patchTables([patches]);

export const authReducer: Reducer<AuthState, StoreAction> = (state = initialAuthState, action) =>
  authPatches.apply(state, action);

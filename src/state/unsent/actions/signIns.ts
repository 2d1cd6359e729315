import type {
  getSignInInfo,
  getSignOutInfo,
  signInMutation,
  signOutMutation,
} from '@/api/documents/attendance';
import type { ResultOf } from '@/api/graphql';
import type { Photo, Signer, SignInAttempt, SignOutAttempt } from '@/api/wrappers/signIns';
import type { Position } from '@/platform/types';

type UserId = Signer['user_id'];

interface Place extends Pick<Position, 'mocked'> {
  coords: Pick<Position['coords'], 'latitude' | 'longitude'>;
}

/** What a sign-in or sign-out is made of. */
export interface SignParts
  extends Pick<SignOutAttempt, 'user_id' | 'image' | 'liveness' | 'skip_location_validation'>,
    Pick<SignInAttempt, 'from_home'>,
    Pick<SignOutAttempt, 'skip_early_sign_out_validation'> {
  location?: Place;
}

function partsOf({ image, location, user_id, skip_location_validation = 0, liveness }: SignParts) {
  const { latitude: lat, longitude: lng } = location?.coords ?? {};
  return { image, lat, lng, user_id, skip_location_validation, mocked: location?.mocked, liveness };
}

/** Signs in by the rules of the shift. Without an employee users sign in themselves. */
export const getSignInInfoAction = (payload: Signer = {}) =>
  ({ type: 'GET_SIGN_IN_INFO_ATTEMPT', payload }) as const;

/** Whether the user is asked afterwards to check in at a place too. */
export const getSignInInfoSuccess = (askForDoYouWantCheckInToo: boolean | null | undefined) =>
  ({ type: 'GET_SIGN_IN_INFO_SUCCESS', payload: { askForDoYouWantCheckInToo } }) as const;

type SignInRules = NonNullable<ResultOf<typeof getSignInInfo>['signInInfo']> & { variables?: object };

/** Asks whether the user works remotely; `msg` is a translation key. */
export const showSignInFromHomeAlertAction = (msg: string, info: SignInRules, userId: UserId) =>
  ({ type: 'SHOW_SIGN_IN_HOME_ALERT', payload: { msg, ...info, userId } }) as const;

export const hideSignInHomeAlertAction = () => ({ type: 'HIDE_SIGN_IN_HOME_ALERT' }) as const;

/** The user doesn't work remotely today. */
export const dismissHomeSignInAction = ({ coords }: Place) =>
  ({ type: 'DISMISS_HOME_SIGN_IN', payload: { lat: coords.latitude, lng: coords.longitude } }) as const;

export const dismissHomeSignInSuccess = () => ({ type: 'DISMISS_HOME_SIGN_IN_SUCCESS' }) as const;

export const dismissHomeSignInFailed = () => ({ type: 'DISMISS_HOME_SIGN_IN_FAILED' }) as const;

/** Takes a photo and the position, then signs in. */
export const signInFaceAction = (from_home = 0, user_id?: UserId) =>
  ({ type: 'CREATE_SIGN_IN_FACE_ATTEMPT', payload: { from_home, user_id } }) as const;

/** Takes the position alone, then signs in. */
export const signInNoFaceAction = (from_home = 0, user_id?: UserId) =>
  ({ type: 'CREATE_SIGN_IN_NO_FACE_ATTEMPT', payload: { from_home, user_id } }) as const;

interface ChallengedFace extends Pick<SignOutAttempt, 'liveness' | 'skip_early_sign_out_validation'> {
  actionType: 'IN' | 'OUT';
  image: Photo;
  from_home?: number;
  userId?: UserId;
}

/** Takes the position, then signs in or out with a photo that was taken before. */
export const signInFaceChallengeAttempt = (payload: ChallengedFace) =>
  ({ type: 'CREATE_CHALENGE_SIGN_IN_ATTEMPT', payload }) as const;

export const createSignInAction = ({ from_home = 0, ...parts }: SignParts) =>
  ({ type: 'SIGN_IN_ATTEMPT', payload: { ...partsOf(parts), from_home } }) as const;

/** The service's answer; `isOwn` unless it is about an employee. */
export const signInSuccess = (payload: ResultOf<typeof signInMutation>, isOwn = true) =>
  ({ type: 'SIGN_IN_SUCCESS', payload, isOwn }) as const;

export const signInFailed = () => ({ type: 'SIGN_IN_FAILED' }) as const;

/** The service refuses the position, unless the user insists: with what to send again then. */
export const showSignInSkipLocationValidationAlert = (alertMessage: string, data: SignInAttempt) =>
  ({ type: 'SHOW_SIGN_IN_SKIP_LOCATION_ALERT', payload: { alertMessage, data } }) as const;

export const hideSignInSkipLocationValidationAlert = () =>
  ({ type: 'HIDE_SIGN_IN_SKIP_LOCATION_ALERT' }) as const;

/** Signs out by the rules of the shift. Without an employee users sign out themselves. */
export const getSignOutInfoAction = (payload: Signer = {}) =>
  ({ type: 'GET_SIGN_OUT_INFO_ATTEMPT', payload }) as const;

export const getSignOutInfoSuccess = (
  check_in_id: string | null,
  checkInOutButtonStatus: string | null | undefined,
) => ({ type: 'GET_SIGN_OUT_INFO_SUCCESS', payload: { check_in_id, checkInOutButtonStatus } }) as const;

type SignOutRules = NonNullable<ResultOf<typeof getSignOutInfo>['signOutInfo']> & {
  apply_facial_challenge_to_sign_in?: boolean | null;
};

/** Asks whether to sign out before the working hours are complete; `msg` is a translation key. */
export const showForceSignOutAlertAction = (msg: string, info: SignOutRules, user_id: UserId) =>
  ({ type: 'SHOW_FORCE_SIGN_OUT_ALERT', payload: { msg, ...info, user_id } }) as const;

export const hideForceSignOutAlertAction = () => ({ type: 'HIDE_FORCE_SIGN_OUT_ALERT' }) as const;

/** Takes a photo and the position, then signs out. */
export const signOutFaceAction = (user_id?: UserId) =>
  ({ type: 'SIGN_OUT_FACE_ATTEMPT', payload: { user_id } }) as const;

/** Takes the position alone, then signs out. */
export const signOutNoFaceAction = (user_id?: UserId) =>
  ({ type: 'SIGN_OUT_NO_FACE_ATTEMPT', payload: { user_id } }) as const;

/** Unlike the position, the working hours aren't checked once more. */
export const createSignOutAction = ({ skip_early_sign_out_validation = 1, ...parts }: SignParts) =>
  ({ type: 'SIGN_OUT_ATTEMPT', payload: { ...partsOf(parts), skip_early_sign_out_validation } }) as const;

export const signOutSuccess = (payload: ResultOf<typeof signOutMutation>, isOwn = true) =>
  ({ type: 'SIGN_OUT_SUCCESS', payload, isOwn }) as const;

export const signOutFailed = () => ({ type: 'SIGN_OUT_FAILED' }) as const;

export const showSignOutSkipLocationValidationAlert = (
  alertMessage: string,
  /** "FORCE_OUT" where it is the working hours that aren't complete. */
  data: SignOutAttempt & { flag?: 'FORCE_OUT' },
) => ({ type: 'SHOW_SIGN_OUT_SKIP_LOCATION_ALERT', payload: { alertMessage, data } }) as const;

export const hideSignOutSkipLocationValidationAlert = () =>
  ({ type: 'HIDE_SIGN_OUT_SKIP_LOCATION_ALERT' }) as const;

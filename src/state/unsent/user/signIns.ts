/*
 * Follows a sign-in or sign-out from the question for its rules to its end, with the prompts that
 * may come in between. An attempt raises its status flag; a success, a failure, or the opening of
 * the home or the force prompt lowers both flags. The home, force and skip prompts each have a set
 * of first values, which the entries spread to close them.
 */
import type { Signer, SignInAttempt, SignOutAttempt } from '@/api/wrappers/signIns';
import type { Patches } from '../../patches';
import type { CheckInFields } from '../../user/checkIns';
import { noForcePrompt, noHomePrompt, noSkipPrompt } from '../../user/firstValues';

type Rule = boolean | null | undefined;

export interface SignInFields {
  /** They run from the question for the rules until the record stands, the attempt fails or a prompt opens. */
  signInStatus: boolean;
  signOutStatus: boolean;
  /** The user's present record. */
  signInId: string | null | undefined;
  /** Whom a prompt is about, where that is an employee. */
  Roster_user_id: Signer['user_id'];
  apply_facial_challenge_to_sign_in: Rule;
  askForDoYouWantCheckInToo: Rule | 0;

  /** The prompt before an early sign-out, and what a yes to it takes. */
  showForceSignAlert: boolean;
  /** A translation key, as every message here. */
  forceSignMessage: string;
  signOut_face_rekognition: Rule;
  signOut_home_face_rekognition: Rule;
  signOut_from_home: Rule | number;

  /** The prompt that asks about remote work. */
  showHomeSignAlert: boolean;
  homeSignMessage: string;
  dismissingHomeSignIn: boolean;
  signIn_face_rekognition: Rule;
  signIn_home_face_rekognition: Rule;
  signInHomeInfo: object;

  /** The prompts after a position was refused. */
  isSignInSkipLocationValidationVissiable: boolean;
  isSignOutSkipLocationValidationVissiable: boolean;
  signInOutSkipLocationValidationAlertData: { alertMessage?: string; data?: SignInAttempt | SignOutAttempt };
}

/**
 * CREATE_CHALENGE_SIGN_IN_ATTEMPT raises both flags, so what ends an attempt lowers both.
 */
const idle = { signInStatus: false, signOutStatus: false };

const signingIn = () => ({ ...noHomePrompt, signInStatus: true });

const signingOut = () => ({ ...noForcePrompt, signOutStatus: true });

export const signInPatches: Patches<SignInFields & Pick<CheckInFields, 'checkInOutsInfo'>> = {
  // The 0 is no Rule value, so an answer from the last time can't be taken for the new one while
  // the rules are being fetched.
  GET_SIGN_IN_INFO_ATTEMPT: () => ({ signInStatus: true, askForDoYouWantCheckInToo: 0 }),
  // The payload is itself the patch: its keys have to be names of state fields, and signInStatus
  // stays raised unless the payload sets it.
  GET_SIGN_IN_INFO_SUCCESS: ({ payload }) => payload,
  CREATE_SIGN_IN_FACE_ATTEMPT: signingIn,
  CREATE_SIGN_IN_NO_FACE_ATTEMPT: signingIn,
  CREATE_CHALENGE_SIGN_IN_ATTEMPT: () => ({ signInStatus: true, signOutStatus: true }),
  // Closes the prompt of an earlier refused position but, unlike signingIn, leaves the home prompt
  // to SIGN_IN_SUCCESS.
  SIGN_IN_ATTEMPT: () => ({ signInStatus: true, ...noSkipPrompt }),
  // The sign-in of somebody else keeps the user's own signInId. An own one without a sign_in
  // record makes it undefined.
  SIGN_IN_SUCCESS: ({ payload, isOwn }, { signInId }) => ({
    ...idle,
    ...noHomePrompt,
    signInId: isOwn ? payload.sign_in?.id : signInId,
  }),
  SIGN_IN_FAILED: () => idle,

  // The waiting ends here, since the user has to answer first. Missing variables become {}, so
  // signInHomeInfo stays an object.
  SHOW_SIGN_IN_HOME_ALERT: ({ payload }) => ({
    ...idle,
    showHomeSignAlert: true,
    homeSignMessage: payload.msg,
    signIn_face_rekognition: payload.face_rekognition,
    signIn_home_face_rekognition: payload.home_face_rekognition,
    apply_facial_challenge_to_sign_in: payload.apply_facial_challenge_to_sign_in,
    Roster_user_id: payload.userId,
    signInHomeInfo: payload.variables ?? {},
  }),
  HIDE_SIGN_IN_HOME_ALERT: () => noHomePrompt,
  // Drops the kept sign-in data at once, but the prompt stays open until the dismissal succeeds or
  // fails.
  DISMISS_HOME_SIGN_IN: () => ({ dismissingHomeSignIn: true, signInHomeInfo: noHomePrompt.signInHomeInfo }),
  DISMISS_HOME_SIGN_IN_SUCCESS: () => noHomePrompt,
  DISMISS_HOME_SIGN_IN_FAILED: () => ({ dismissingHomeSignIn: false, showHomeSignAlert: false }),

  SHOW_SIGN_IN_SKIP_LOCATION_ALERT: ({ payload }) => ({
    isSignInSkipLocationValidationVissiable: true,
    signInOutSkipLocationValidationAlertData: payload,
  }),
  // Sign-in and sign-out share the data of this prompt and also its reset.
  HIDE_SIGN_IN_SKIP_LOCATION_ALERT: () => noSkipPrompt,

  GET_SIGN_OUT_INFO_ATTEMPT: signingOut,
  // The other keys are copied along, for the patch gives the whole new value of checkInOutsInfo.
  // signOutStatus is left raised.
  GET_SIGN_OUT_INFO_SUCCESS: ({ payload }, { checkInOutsInfo }) => ({
    checkInOutsInfo: { ...checkInOutsInfo, check_in_id: payload.check_in_id },
  }),
  SIGN_OUT_FACE_ATTEMPT: signingOut,
  SIGN_OUT_NO_FACE_ATTEMPT: signingOut,
  SIGN_OUT_ATTEMPT: () => ({ ...signingOut(), ...noSkipPrompt }),
  SIGN_OUT_SUCCESS: () => ({ ...idle, ...noForcePrompt }),
  SIGN_OUT_FAILED: () => idle,

  // Shares Roster_user_id and the facial challenge rule with the home prompt, so whichever opened
  // last has set them. Without signInOut, signOut_from_home becomes undefined.
  SHOW_FORCE_SIGN_OUT_ALERT: ({ payload }) => ({
    ...idle,
    showForceSignAlert: true,
    forceSignMessage: payload.msg,
    signOut_face_rekognition: payload.face_rekognition,
    signOut_home_face_rekognition: payload.home_face_rekognition,
    apply_facial_challenge_to_sign_in: payload.apply_facial_challenge_to_sign_in,
    signOut_from_home: payload.signInOut?.from_home,
    Roster_user_id: payload.user_id,
  }),
  HIDE_FORCE_SIGN_OUT_ALERT: () => ({ ...idle, ...noForcePrompt }),

  SHOW_SIGN_OUT_SKIP_LOCATION_ALERT: ({ payload }) => ({
    isSignOutSkipLocationValidationVissiable: true,
    signInOutSkipLocationValidationAlertData: payload,
  }),
  HIDE_SIGN_OUT_SKIP_LOCATION_ALERT: () => noSkipPrompt,
};

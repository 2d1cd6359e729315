/*
 * Asks the service for the rules of signing in or out and turns the answer into the actions that
 * follow: start at once, take a photo first, or put a question to the user. The two rules
 * functions only compute a list of actions, and askingForRules fetches their input and puts the
 * list in order. Declining the question about remote work is handled at the end, and the profile
 * and status are fetched again after it. A rule reports a dead end by throwing, which ends in the
 * failed action and an alert.
 */
import { put, select } from 'typed-redux-saga';
import type { getSignInInfo, getSignOutInfo } from '@/api/documents/attendance';
import { reasonOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { dismissHomeSignIn } from '@/api/rest';
import { gqlSignInInfo, gqlSignOutInfo, type Signer } from '@/api/wrappers/signIns';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { dispatchToSession } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import { type ActionOf, fetchProfileAction, type StoreAction } from '../../actions';
import {
  fetchSignInOutCompanySetting,
  showPleaseCheckOutBeforeSingingOutAlert,
} from '../../actions/checkIns';
import { isCheckedIn, mayCheckIn } from '../../mayCheckIn';
import { isSharedDevice } from '../../profileFacts';
import type { RootState } from '../../store';
import type { UserProfile } from '../../types';
import { expected } from '../../workers/expected';
import { Abandoned, forThisAccount } from '../../workers/outdated';
import { reportError } from '../../workers/reportError';
import { guard, onEvery } from '../../workers/watch';
import { fetchUserStatusAction } from '../actions/facts';
import {
  dismissHomeSignInFailed,
  dismissHomeSignInSuccess,
  getSignInInfoSuccess,
  getSignOutInfoAction,
  getSignOutInfoSuccess,
  showForceSignOutAlertAction,
  showSignInFromHomeAlertAction,
  signInFaceAction,
  signInFailed,
  signInNoFaceAction,
  signOutFaceAction,
  signOutFailed,
  signOutNoFaceAction,
} from '../actions/signIns';

/** Turns what the service says of a shift into the steps that follow. */
type Rules<Answer> = (answer: Answer | undefined, signer: Signer, user: UserProfile) => StoreAction[];

const signInRules: Rules<ResultOf<typeof getSignInInfo>> = (answer, { user_id }, user) => {
  const info = answer?.signInInfo;
  // Thrown before the list is built, so nothing of the answer is stored. The text reaches the
  // alert through reasonOf.
  if (!info) throw new Error(localizeFns("You don't have any shifts at the moment"));

  // Chosen here but called below, and only if the remote question isn't asked.
  const begin = info.face_rekognition ? signInFaceAction : signInNoFaceAction;
  // The settings come first so that they are stored by the time the question or the sign-in
  // starts. On a shared device the question is skipped even if from_home is set.
  return [
    getSignInInfoSuccess(answer.profile?.attendance_profile?.allow_multiple_check_ins),
    fetchSignInOutCompanySetting(answer.profile?.company ?? {}),
    info.from_home && !isSharedDevice(user)
      ? showSignInFromHomeAlertAction(textKey('Are you working Remotely'), info, user_id)
      : begin(0, user_id),
  ];
};

const signOutRules: Rules<ResultOf<typeof getSignOutInfo>> = (answer, { user_id }, user) => {
  const info = expected(answer?.signOutInfo);
  const { employee, company } = answer?.profile ?? {};
  // The employee may come in a shape without getTodaySignIn, so the field is tested before it is
  // read.
  const today = employee && 'getTodaySignIn' in employee ? employee.getTodaySignIn : undefined;
  const status = today?.checkInOutButtonStatus;
  // Put first on every way out below, also when the sign-out is held back, because the check-out
  // needs the id of the open check-in.
  const known = [
    getSignOutInfoSuccess(today?.openCheckInOut?.[0]?.id ?? null, status),
    fetchSignInOutCompanySetting(company ?? {}),
  ];

  // Comes before the question about hours: whoever is still checked in has to check out first,
  // however long the day was. signOutFailed ends the busy mark meanwhile.
  if (isCheckedIn(status) && mayCheckIn(user, user_id)) {
    // Starts from the beginning, not from the answer at hand, which would still say that the user
    // is checked in.
    const signOutAgain = () => void dispatchToSession(getSignOutInfoAction({ user_id }));
    return [...known, showPleaseCheckOutBeforeSingingOutAlert(signOutAgain), signOutFailed()];
  }
  // A missing or null value counts as too early, just like false. Nothing is sent until the user
  // agrees.
  if (!info.work_hours_exceeded) {
    const question = textKey('You are signing out early are you sure you want to sign out');
    return [...known, showForceSignOutAlertAction(question, info, user_id)];
  }
  // The place of the sign-in decides which setting counts. With from_home 1, face_rekognition true
  // and no home_face_rekognition, no photo is asked for.
  const needsFace = info.signInOut?.from_home ? info.home_face_rekognition : info.face_rekognition;
  return [...known, needsFace ? signOutFaceAction(user_id) : signOutNoFaceAction(user_id)];
};

const askingForRules = <Answer>(
  ask: (signer: Signer) => Promise<{ data?: Answer }>,
  rules: Rules<Answer>,
  failed: () => StoreAction,
) =>
  guard(
    function* askForRules({ payload }: ActionOf<'GET_SIGN_IN_INFO_ATTEMPT' | 'GET_SIGN_OUT_INFO_ATTEMPT'>) {
      const { data } = yield* forThisAccount(() => ask(payload));
      // Read after the answer, so the rules judge the profile as it is by then.
      const user = yield* select(({ auth }: RootState) => auth.userProfile);
      // The whole list exists before its first action is put, so a rule that throws leaves none of
      // its steps half done.
      for (const step of rules(data, payload, user)) yield* put(step);
    },
    failed,
    (error) => showAlert(localizeFns('something went wrong'), reasonOf(error)),
  );

/** The answer to the question about remote work was no. */
function* handleDismissHomeSignInSaga({ payload }: ActionOf<'DISMISS_HOME_SIGN_IN'>) {
  // Success is assumed and replaced in the catch, so the closing lines serve both outcomes.
  let ended: StoreAction = dismissHomeSignInSuccess();
  try {
    yield* forThisAccount(() => dismissHomeSignIn(payload));
  } catch (error) {
    // The wait was given up, so nothing may be put for this account any more, not even a failure.
    if (error instanceof Abandoned) return;
    ended = dismissHomeSignInFailed();
    reportError(error);
  }
  yield* put(ended);
  // Fetched after a failure too, since a lost answer doesn't tell whether the service has taken
  // the no.
  yield* put(fetchProfileAction());
  yield* put(fetchUserStatusAction());
}

/**
 * The last saga goes without guard because it catches its own errors.
 */
export const signInRuleWatchers = [
  onEvery('GET_SIGN_IN_INFO_ATTEMPT', askingForRules(gqlSignInInfo, signInRules, signInFailed)),
  onEvery('GET_SIGN_OUT_INFO_ATTEMPT', askingForRules(gqlSignOutInfo, signOutRules, signOutFailed)),
  onEvery('DISMISS_HOME_SIGN_IN', handleDismissHomeSignInSaga),
];

/*
 * Carries out sign-ins and sign-outs in two stages joined by an action. The first takes the
 * position and perhaps a photo and puts an attempt with both; the second sends that attempt,
 * stores the result and decides what the user sees. Both stages are written once and get a Way,
 * which holds the requests, actions and words that differ between the two directions. A refusal
 * that may be overridden becomes a prompt carrying the attempt, while other outcomes, except an
 * abandoned wait, have the store ask what is recorded.
 */
import { put, select } from 'typed-redux-saga';
import type { signInMutation, signOutMutation } from '@/api/documents/attendance';
import { reasonOf } from '@/api/errors';
import type { ResultOf } from '@/api/graphql';
import { isEarlySignOutQuestion, isQuestion } from '@/api/questions';
import { gqlCreateSignIn, gqlCreateSignOut } from '@/api/wrappers/signIns';
import { waysOutOf } from '@/foundation/face';
import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { getCurrentLocation } from '@/foundation/location';
import { showAlert } from '@/platform/alert';
import { type ActionOf, attendanceRecorded, type StoreAction } from '../../actions';
import { showDoYouWantToCheckInAlert } from '../../actions/checkIns';
import { showFaceSwalSuccess } from '../../actions/roster';
import { isOwn } from '../../mayCheckIn';
import { isSharedDevice } from '../../profileFacts';
import type { RootState } from '../../store';
import { isRefused, takePhoto } from '../../workers/checkIns';
import { expected } from '../../workers/expected';
import { Abandoned, forThisAccount } from '../../workers/outdated';
import { guard, onEvery } from '../../workers/watch';
import { fetchUserStatusAction } from '../actions/facts';
import { fetchRosterAction } from '../actions/roster';
import {
  createSignInAction,
  createSignOutAction,
  type SignParts,
  showSignInSkipLocationValidationAlert,
  showSignOutSkipLocationValidationAlert,
  signInFailed,
  signInSuccess,
  signOutFailed,
  signOutSuccess,
} from '../actions/signIns';

type SignType = 'SIGN_IN_ATTEMPT' | 'SIGN_OUT_ATTEMPT';

/** Signing in and signing out go the same way, each with requests and words of its own. */
interface Way<Type extends SignType> {
  /**
   * Also decides whether a check-in may be offered afterwards, and goes along with the greeting.
   */
  type: 'IN' | 'OUT';
  attempt: (parts: SignParts) => ActionOf<Type>;
  /** What is told without a photo. */
  noPhoto: { title: string; text: string };
  /** Answers what the store learns, and the name of whoever it is about. */
  send: (
    attempt: ActionOf<Type>['payload'],
    isOwn: boolean,
  ) => Promise<{ recorded: StoreAction; name?: string | null }>;
  /** The prompt for a refusal that the user may override. */
  promptFor: (error: unknown, attempt: ActionOf<Type>['payload']) => StoreAction | undefined;
  /**
   * Ends the busy mark, so every path that stops before a success has to put it, except an
   * abandoned one.
   */
  failed: () => StoreAction;
  greeting: string;
}

type Answer =
  ResultOf<typeof signInMutation>['sign_in'] | ResultOf<typeof signOutMutation>['sign_out'] | undefined;

/** With workplaces to choose from nothing is recorded. */
function nameIn(answer: Answer) {
  // A missing answer fails here, before it could pass for a success without a name.
  const { signInOrPlacesIfExists: found, employee } = expected(answer);
  if (found?.__typename === 'GroupOfOfficesWithSubLocations') {
    throw new Error(localizeFns('worckplace is required'));
  }
  return employee?.name;
}

const signingIn: Way<'SIGN_IN_ATTEMPT'> = {
  type: 'IN',
  attempt: createSignInAction,
  noPhoto: { title: textKey('something went wrong'), text: textKey("coudn't access the Camera") },
  // nameIn throws if workplaces came instead, so send fails and signInSuccess is never put for a
  // sign-in that wasn't recorded.
  async send(attempt, isUser) {
    const { data } = await gqlCreateSignIn(attempt);
    return { name: nameIn(data?.sign_in), recorded: signInSuccess(expected(data), isUser) };
  },
  // Undefined means that the user can't override the error, and the caller shows an alert instead.
  promptFor: (error, attempt) =>
    isQuestion(error) ? showSignInSkipLocationValidationAlert(reasonOf(error), attempt) : undefined,
  failed: signInFailed,
  greeting: textKey('Sign in Success'),
};

const signingOut: Way<'SIGN_OUT_ATTEMPT'> = {
  type: 'OUT',
  attempt: createSignOutAction,
  noPhoto: { title: textKey('Error'), text: textKey("coudn't access the user face") },
  async send(attempt, isUser) {
    const { data } = await gqlCreateSignOut(attempt);
    return { name: nameIn(data?.sign_out), recorded: signOutSuccess(expected(data), isUser) };
  },
  // A question about the position keeps the attempt as it was. One about the hours gets a changed
  // copy, so that a repeat isn't refused for the same reason.
  promptFor(error, attempt) {
    if (isQuestion(error)) return showSignOutSkipLocationValidationAlert(reasonOf(error), attempt);
    if (!isEarlySignOutQuestion(error)) return undefined;
    // The additions come after the spread and so win over the attempt's own values. The prompt
    // then holds the flag 'FORCE_OUT'.
    const forced = { ...attempt, skip_early_sign_out_validation: 1, flag: 'FORCE_OUT' } as const;
    return showSignOutSkipLocationValidationAlert(reasonOf(error), forced);
  },
  failed: signOutFailed,
  greeting: textKey('Sign out Success'),
};

/** Takes the position, then perhaps a photo, and sends both on. */
function* prepare<Type extends SignType>(way: Way<Type>, parts: SignParts, takesPhoto = false) {
  // Whatever prevents it is told there.
  const location = yield* forThisAccount(() => getCurrentLocation().catch(() => undefined));
  // A failed position arrives here as undefined. Only the busy mark is left to end, as a second
  // alert would repeat the first.
  if (!location) return yield* put(way.failed());
  // Comes after the position, so nobody is photographed for an attempt that can't go on.
  const photo = takesPhoto ? yield* takePhoto() : undefined;
  // The order of the spread matters. An image in `parts` replaces the null from a skipped photo,
  // as with a photo taken beforehand, while the position just taken replaces whatever `parts` may
  // hold.
  yield* put(way.attempt({ image: photo ?? null, liveness: photo?.liveness, ...parts, location }));
}

type Begun = ActionOf<
  | 'CREATE_SIGN_IN_FACE_ATTEMPT'
  | 'CREATE_SIGN_IN_NO_FACE_ATTEMPT'
  | 'SIGN_OUT_FACE_ATTEMPT'
  | 'SIGN_OUT_NO_FACE_ATTEMPT'
>;

/**
 * The error text speaks of the photo because a failed position doesn't throw in prepare, which
 * leaves the photo as the step that is expected to.
 */
const preparing = <Type extends SignType>(way: Way<Type>, takesPhoto: boolean) =>
  guard(
    ({ payload }: Begun) => prepare(way, payload, takesPhoto),
    way.failed,
    (error) => showAlert(localizeFns(way.noPhoto.title), localizeFns(way.noPhoto.text), waysOutOf(error)),
  );

function* prepareWithFace({ payload }: ActionOf<'CREATE_CHALENGE_SIGN_IN_ATTEMPT'>) {
  // The action says userId where the attempts say user_id. actionType only picks the way and is
  // kept out of the attempt.
  const { actionType, userId: user_id, ...parts } = payload;
  if (actionType === 'IN') yield* prepare(signingIn, { ...parts, user_id });
  else yield* prepare(signingOut, { ...parts, user_id });
}

/** Has the store and the open screens learn what stands by now, which the answer may not have told. */
function* showWhatIsRecorded() {
  // Put before the fetch, so open screens hear of the change without waiting for its answer.
  yield* put(attendanceRecorded());
  const { auth, user } = yield* select((state: RootState) => state);
  // Starts again at the first page and keeps the current search, so the list stays the one the
  // user was looking at.
  const roster = { page: 1, isReset: true, name: user.rosterSearch };
  yield* put(isSharedDevice(auth.userProfile) ? fetchRosterAction(roster) : fetchUserStatusAction());
}

/**
 * Works without guard, because the catch below has to tell a prompt, an alert and an abandoned
 * wait apart.
 */
const sending = <Type extends SignType>(way: Way<Type>) =>
  function* send({ payload }: { payload: ActionOf<Type>['payload'] }) {
    const { user_id, image, mocked } = payload;
    // Checked before anything is sent. Nothing can have been recorded yet, so this path leaves
    // without asking the service.
    if (yield* isRefused({ locationMocked: mocked })) return yield* put(way.failed());

    // Taken before the wait, so the checks after the answer go by the account and settings at the
    // time of sending.
    const { auth, user } = yield* select((state: RootState) => state);
    // Passed along so that a result for somebody else doesn't change the user's own state.
    const isUser = isOwn(auth.userProfile, user_id);
    try {
      const { recorded, name } = yield* forThisAccount(() => way.send(payload, isUser));
      yield* put(recorded);
      // Offered after the user's own sign-in only. Neither a sign-out nor a sign-in for an
      // employee leads to a check-in.
      if (way.type === 'IN' && isUser && user.askForDoYouWantCheckInToo) {
        yield* put(showDoYouWantToCheckInAlert());
      }
      // A shared device signs in whoever stands before it, so without a user_id the name comes
      // from the answer. A missing name becomes an empty text.
      if (isSharedDevice(auth.userProfile) && !user_id) {
        yield* put(showFaceSwalSuccess(way.greeting, name ?? '', image ?? null, way.type));
      }
    } catch (error) {
      // The result belongs to an account that is no longer waited for, so the store is left
      // untouched.
      if (error instanceof Abandoned) return;
      // Comes before the prompt, so the busy mark is down when the user is asked.
      yield* put(way.failed());
      const prompt = way.promptFor(error, payload);
      // A prompt means that the service has clearly refused, so there is nothing new to fetch. The
      // attempt waits in the prompt for the user's decision.
      if (prompt) return yield* put(prompt);
      showAlert(localizeFns('something went wrong'), reasonOf(error));
    }
    // Reached after a success and after an error that led to an alert. In the second case the
    // answer may have been lost after the service recorded it.
    yield* showWhatIsRecorded();
  };

/**
 * The first five prepare, and on success end in one of the last two types, which send. An attempt
 * that is already complete can therefore be put again without taking the position or a photo anew.
 */
export const signInWatchers = [
  onEvery('CREATE_SIGN_IN_FACE_ATTEMPT', preparing(signingIn, true)),
  onEvery('CREATE_SIGN_IN_NO_FACE_ATTEMPT', preparing(signingIn, false)),
  onEvery('SIGN_OUT_FACE_ATTEMPT', preparing(signingOut, true)),
  onEvery('SIGN_OUT_NO_FACE_ATTEMPT', preparing(signingOut, false)),
  onEvery('CREATE_CHALENGE_SIGN_IN_ATTEMPT', guard(prepareWithFace, signInFailed)),
  onEvery('SIGN_IN_ATTEMPT', sending(signingIn)),
  onEvery('SIGN_OUT_ATTEMPT', sending(signingOut)),
];

/*
 * Loads the user's profile and carries out changes to its image and language. A watcher hands the
 * attempt action to its worker, which asks the service through `forThisAccount` and puts a success
 * action; whatever it throws ends in the surrounding `guard`. The success actions of the changes
 * also reach `newestProfile`, where they make a profile request under way start over.
 */
import { put, race, take } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { sendOnce } from '@/api/sendOnce';
import {
  gqlFetchProfile,
  gqlRemoveProfileImage,
  gqlUpdateProfileImage,
  type ProfileFetch,
  upsertUserLocale,
} from '@/api/wrappers/account';
import { monthBounds } from '@/api/wrappers/month';
import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import {
  type ActionOf,
  type ActionType,
  fetchAttendanceRecordsSuccessAction,
  fetchProfileFailed,
  fetchProfileSuccess,
  removeUserImageFailed,
  removeUserImageSuccess,
  updateUserImageFailed,
  updateUserImageSuccess,
  updateUserLocaleFailed,
  updateUserLocaleSuccess,
} from '../actions';
import { expected } from './expected';
import { beginMonth } from './history';
import { forThisAccount } from './outdated';
import { reportError } from './reportError';
import { guard, onEvery, onLatest } from './watch';

/**
 * The success types of the three changes made here, which `newestProfile` races against. Each must
 * be spelt exactly as its action type, or the change goes unnoticed.
 */
const ownChanges: ActionType[] = [
  'UPDTAE_USER_LOCALE_SUCCESS',
  'UPDATE_IMAGE_SUCCESS',
  'REMOVE_IMAGE_SUCCESS',
];

/** Asks again when the user changes the profile meanwhile: an answer from before would undo the change. */
function* newestProfile(fetch: ProfileFetch) {
  for (;;) {
    const { answer } = yield* race({
      answer: forThisAccount(() => gqlFetchProfile(fetch)),
      changed: take(ownChanges),
    });
    // When a change wins the race, `answer` is undefined and the loop sends a new request.
    if (answer) return answer;
  }
}

function* handleFetchProfileSaga({ payload }: ActionOf<'FETCH_PROFILE_ATTEMPT'>) {
  // Begun before the request goes out; whether the month may still be filled is asked only once
  // the answer is here.
  const mayFillHistory = beginMonth(monthBounds(payload.filter, '/').from);
  const { data } = yield* newestProfile(payload);
  yield* put(fetchProfileSuccess(expected(data?.profile)));
  if (data?.sign_in_outs && (yield* mayFillHistory())) {
    yield* put(fetchAttendanceRecordsSuccessAction(withoutGaps(data.sign_in_outs.data)));
  }
}

function* handleUpdateUserImageSaga({ payload }: ActionOf<'UPDATE_IMAGE_ATTEMPT'>) {
  const { data } = yield* forThisAccount(() => gqlUpdateProfileImage(payload));
  const user = expected(data?.user);
  yield* put(updateUserImageSuccess({ user }));
  // Put as a fetched profile too, and only after the success action.
  yield* put(fetchProfileSuccess(user));
}

function* handleRemoveUserImageSaga() {
  const { data } = yield* forThisAccount(gqlRemoveProfileImage);
  const user = expected(data?.user);
  yield* put(removeUserImageSuccess(user));
  yield* put(fetchProfileSuccess(user));
}

function* handleUpdateLocaleSaga({ payload }: ActionOf<'UPDTAE_USER_LOCALE_ATTEMPT'>) {
  const { user_id, locale } = payload;
  async function isDone() {
    const { data } = await gqlFetchProfile({ fromMiniRoster: true });
    return data?.profile?.locale === locale;
  }
  // `true` comes without a user record, so the id and language are then taken from the payload.
  const answer = yield* forThisAccount(() => sendOnce({}, { send: () => upsertUserLocale(payload), isDone }));
  const user = answer === true ? { id: user_id, locale } : expected(answer.data?.upsert_locale);
  yield* put(updateUserLocaleSuccess(user));
}

export const profileWatchers = [
  onLatest(
    'FETCH_PROFILE_ATTEMPT',
    guard(handleFetchProfileSaga, fetchProfileFailed, (error, { payload }) => {
      // A quiet fetch that fails still puts `fetchProfileFailed`; only the alert is left out.
      if (!payload.isQuiet) showAlert(localizeFns('Fetch Profile Failed'), reasonOf(error));
    }),
  ),
  onEvery('UPDATE_IMAGE_ATTEMPT', guard(handleUpdateUserImageSaga, updateUserImageFailed, reportError)),
  onEvery('REMOVE_IMAGE_ATTEMPT', guard(handleRemoveUserImageSaga, removeUserImageFailed, reportError)),
  // The language chosen last counts, whichever answer comes last.
  onLatest('UPDTAE_USER_LOCALE_ATTEMPT', guard(handleUpdateLocaleSaga, updateUserLocaleFailed, reportError)),
];

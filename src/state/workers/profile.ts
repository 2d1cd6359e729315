import { put } from 'typed-redux-saga';
import { reasonOf } from '../../api/errors';
import {
  gqlFetchProfile,
  gqlRemoveProfileImage,
  gqlUpdateProfileImage,
  upsertUserLocale,
} from '../../api/wrappers/account';
import { localizeFns } from '../../foundation/localize';
import { showAlert } from '../../platform/alert';
import {
  type ActionOf,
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
import { withoutGaps } from '../withoutGaps';
import { beginAttempt, forThisAccount } from './outdated';
import { guard, onEvery, onLatest } from './watch';

/** An answer without the record that was asked for is a failure. */
function expected<Member>(member: Member | null | undefined): Member {
  if (!member) throw new Error(localizeFns('Something went wrong'));
  return member;
}

const reportError = (error: unknown) => showAlert(localizeFns('Error'), reasonOf(error));

function* handleFetchProfileSaga({ payload }: ActionOf<'FETCH_PROFILE_ATTEMPT'>) {
  const mayFillHistory = payload.fromMiniRoster ? () => false : beginAttempt('attendanceHistory');
  const { data } = yield* forThisAccount(() => gqlFetchProfile(payload));
  yield* put(fetchProfileSuccess(expected(data?.profile)));
  if (data?.sign_in_outs && mayFillHistory()) {
    yield* put(fetchAttendanceRecordsSuccessAction(withoutGaps(data.sign_in_outs.data)));
  }
}

function* handleUpdateUserImageSaga({ payload }: ActionOf<'UPDATE_IMAGE_ATTEMPT'>) {
  const { data } = yield* forThisAccount(() => gqlUpdateProfileImage(payload));
  const user = expected(data?.user);
  yield* put(updateUserImageSuccess({ user }));
  yield* put(fetchProfileSuccess(user));
}

function* handleRemoveUserImageSaga() {
  const { data } = yield* forThisAccount(gqlRemoveProfileImage);
  const user = expected(data?.user);
  yield* put(removeUserImageSuccess(user));
  yield* put(fetchProfileSuccess(user));
}

function* handleUpdateLocaleSaga({ payload }: ActionOf<'UPDTAE_USER_LOCALE_ATTEMPT'>) {
  const { data } = yield* forThisAccount(() => upsertUserLocale(payload));
  yield* put(updateUserLocaleSuccess(expected(data?.upsert_locale)));
}

export const profileWatchers = [
  onLatest(
    'FETCH_PROFILE_ATTEMPT',
    guard(handleFetchProfileSaga, fetchProfileFailed, (error) =>
      showAlert('Fetch Profile Failed', reasonOf(error)),
    ),
  ),
  onEvery('UPDATE_IMAGE_ATTEMPT', guard(handleUpdateUserImageSaga, updateUserImageFailed, reportError)),
  onEvery('REMOVE_IMAGE_ATTEMPT', guard(handleRemoveUserImageSaga, removeUserImageFailed, reportError)),
  // The language chosen last counts, whichever answer comes last.
  onLatest('UPDTAE_USER_LOCALE_ATTEMPT', guard(handleUpdateLocaleSaga, updateUserLocaleFailed, reportError)),
];

/*
 * Sends a follow request and, once the service has answered, puts the user's id in the success
 * action; a failure becomes a failed action and an alert with the reason.
 */
import { put } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { followUser } from '@/api/wrappers/employees';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { type ActionOf, followUserFailed, followUserSuccess } from '../actions';
import { forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

function* handleFollowUserSaga({ payload }: ActionOf<'FOLLOW_USER_ATTEMPT'>) {
  // When this throws, the success below is skipped.
  yield* forThisAccount(() => followUser(payload));
  yield* put(followUserSuccess(payload.user_id));
}

export const followingWatchers = [
  onEvery(
    'FOLLOW_USER_ATTEMPT',
    guard(handleFollowUserSaga, followUserFailed, (error) =>
      showAlert(localizeFns('error'), reasonOf(error)),
    ),
  ),
];

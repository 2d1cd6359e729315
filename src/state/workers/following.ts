import { put } from 'typed-redux-saga';
import { reasonOf, recordOf } from '@/api/errors';
import { gqlFollowUser } from '@/api/wrappers/account';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { type ActionOf, followUserFailed, followUserSuccess } from '../actions';
import { forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

function* handleFollowUserSaga({ payload }: ActionOf<'FOLLOW_USER_ATTEMPT'>) {
  const { data } = yield* forThisAccount(() => gqlFollowUser(payload));
  recordOf(data?.watch_employee);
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

import { put } from 'typed-redux-saga';
import { reasonOf, refusalOf } from '../../api/errors';
import { gqlFollowUser } from '../../api/wrappers/account';
import { localizeFns } from '../../foundation/localize';
import { showAlert } from '../../platform/alert';
import { type ActionOf, followUserFailed, followUserSuccess } from '../actions';
import { forThisAccount } from './outdated';
import { guard, onEvery } from './watch';

function* handleFollowUserSaga({ payload }: ActionOf<'FOLLOW_USER_ATTEMPT'>) {
  const { data } = yield* forThisAccount(() => gqlFollowUser(payload));
  const refusal = refusalOf(data?.watch_employee);
  if (refusal) throw new Error(refusal);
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

/*
 * Fetches three single facts: the profile with the balance, the user's status and the office time.
 * Each worker asks through forThisAccount and puts the answer as a success action. None has a
 * failure action; the balance alone is given a handler, which shows an alert with the reason.
 */
import { put } from 'typed-redux-saga';
import { reasonOf } from '@/api/errors';
import { fetchOfficeTime } from '@/api/rest';
import { gqlFetchBalance, gqlFetchUserStatus } from '@/api/wrappers/account';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import type { ActionOf } from '../../actions';
import { expected } from '../../workers/expected';
import { forThisAccount } from '../../workers/outdated';
import { guard, onLatest } from '../../workers/watch';
import { fetchOfficeTimeSuccess, fetchProfileBalanceSuccess, fetchUserStatusSuccess } from '../actions/facts';

function* handleFetchBalanceSaga(_action: ActionOf<'FETCH_USER_BALANCE_ATTEMPT'>) {
  const { data } = yield* forThisAccount(gqlFetchBalance);
  // The reducer merges this into the profile it holds, so fields that are absent here need not be
  // lost.
  yield* put(fetchProfileBalanceSuccess(expected(data?.profile)));
}

function* handleFetchUserStatusSaga(_action: ActionOf<'FETCH_USER_STATUS_ATTEMPT'>) {
  const { data } = yield* forThisAccount(gqlFetchUserStatus);
  // The reducer derives isSignedIn from this answer, and may clear checkedIn with it.
  yield* put(fetchUserStatusSuccess(expected(data?.userStatus)));
}

function* handleFetchOfficeTimeSaga(_action: ActionOf<'FETCH_OFFICE_TIME_ATTEMPT'>) {
  const { data } = yield* forThisAccount(fetchOfficeTime);
  // Handed on as it came, and typed unknown in the state, so a reader has to check its shape.
  yield* put(fetchOfficeTimeSuccess(data));
}

// What is asked anew has changed perhaps: only the newest answer counts.
export const factWatchers = [
  onLatest(
    'FETCH_USER_BALANCE_ATTEMPT',
    guard(handleFetchBalanceSaga, undefined, (error) =>
      showAlert(localizeFns('Fetch Current Balance Failed'), reasonOf(error)),
    ),
  ),
  onLatest('FETCH_USER_STATUS_ATTEMPT', guard(handleFetchUserStatusSaga)),
  onLatest('FETCH_OFFICE_TIME_ATTEMPT', guard(handleFetchOfficeTimeSaga)),
];

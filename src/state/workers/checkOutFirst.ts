import { put, select, take } from 'typed-redux-saga';
import type { ActionOf } from '../actions';
import { fetchCheckInsOutAction } from '../actions/checkIns';
import type { RootState } from '../store';
import { guard, onLatest } from './watch';

/** Lets a sign-out that stopped at an open check-in go on after the check-out. "No", or a check-out from elsewhere, ends it. */
function* checkOutFirst({ payload }: ActionOf<'SHOW_PLEASE_CHECK_OUT_ALERT'>) {
  // After a restart only today's list knows the check-in to close.
  yield* put(fetchCheckInsOutAction());

  const { type } = yield* take<ActionOf<'CHECK_OUT_SUCCESS' | 'HIDE_PLEASE_CHECK_OUT_ALERT' | 'LOG_OUT'>>([
    'CHECK_OUT_SUCCESS',
    'HIDE_PLEASE_CHECK_OUT_ALERT',
    'LOG_OUT',
  ]);
  const page = yield* select(({ user }: RootState) => user.verfiyCheckOutPage);
  if (type === 'CHECK_OUT_SUCCESS' && page === 'cameFromPleaseCheckOutBeforeAlert') payload.signOutAgain();
}

export const checkOutFirstWatchers = [onLatest('SHOW_PLEASE_CHECK_OUT_ALERT', guard(checkOutFirst))];

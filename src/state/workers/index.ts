import { all, call } from 'typed-redux-saga';
import { checkInPlaceWatchers } from './checkInPlaces';
import { checkInWatchers } from './checkIns';
import { checkOutFirstWatchers } from './checkOutFirst';
import { claimWatchers } from './claims';
import { correctionWatchers } from './correction';
import { employeeWatchers } from './employee';
import { followingWatchers } from './following';
import { historyWatchers } from './history';
import { loginWatchers } from './login';
import { logoutWatchers } from './logout';
import { profileWatchers } from './profile';
import { verificationWatchers } from './verification';

const watchers = [
  ...loginWatchers,
  ...verificationWatchers,
  ...profileWatchers,
  ...historyWatchers,
  ...employeeWatchers,
  ...correctionWatchers,
  ...logoutWatchers,
  ...followingWatchers,
  ...checkInWatchers,
  ...checkInPlaceWatchers,
  ...checkOutFirstWatchers,
  ...claimWatchers,
];

/** Listens from the creation of the store to the end of the application. */
export function* rootSaga() {
  yield* all(watchers.map((watcher) => call(watcher)));
}

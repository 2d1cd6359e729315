import { employeeWatchers } from './employee';
import { historyWatchers } from './history';
import { loginWatchers } from './login';
import { logoutWatchers } from './logout';
import { profileWatchers } from './profile';
import { verificationWatchers } from './verification';
import { listenWith } from './watch';

/** Listens from the creation of the store to the end of the application. */
export const rootSaga = listenWith([
  ...loginWatchers,
  ...verificationWatchers,
  ...profileWatchers,
  ...historyWatchers,
  ...employeeWatchers,
  ...logoutWatchers,
]);

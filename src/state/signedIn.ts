import { runSignedInWorkers } from './store';
import { setSignedInFamilies } from './user';
import { checkInPatches } from './user/checkIns';
import { claimPatches } from './user/claims';
import { employeesPatches } from './user/employees';
import { factPatches } from './user/facts';
import { notificationPatches } from './user/notifications';
import { requestPatches } from './user/requests';
import { rosterPatches } from './user/roster';
import { signInPatches } from './user/signIns';
import { checkInPlaceWatchers } from './workers/checkInPlaces';
import { checkInWatchers } from './workers/checkIns';
import { checkOutFirstWatchers } from './workers/checkOutFirst';
import { claimWatchers } from './workers/claims';
import { correctionWatchers } from './workers/correction';
import { employeesWatchers } from './workers/employees';
import { factWatchers } from './workers/facts';
import { notificationWatchers } from './workers/notifications';
import { requestWatchers } from './workers/requests';
import { rosterWatchers } from './workers/roster';
import { signInRuleWatchers } from './workers/signInRules';
import { signInWatchers } from './workers/signIns';
import { listenWith } from './workers/watch';

// The part of the store that the login does without. It comes with the signed-in application, before any of its screens, so that
// whatever they send is answered.

setSignedInFamilies([
  checkInPatches,
  claimPatches,
  employeesPatches,
  factPatches,
  notificationPatches,
  requestPatches,
  rosterPatches,
  signInPatches,
]);

runSignedInWorkers(
  listenWith([
    ...checkInWatchers,
    ...checkInPlaceWatchers,
    ...checkOutFirstWatchers,
    ...claimWatchers,
    ...correctionWatchers,
    ...notificationWatchers,
    ...employeesWatchers,
    ...factWatchers,
    ...requestWatchers,
    ...rosterWatchers,
    ...signInRuleWatchers,
    ...signInWatchers,
  ]),
);

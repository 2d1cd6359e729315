import { authPatches } from './auth';
import { runSignedInWorkers } from './store';
import { unsentAuthPatches, unsentUserPatches, unsentWatchers } from './unsent';
import { userPatches } from './user';
import { checkInPatches } from './user/checkIns';
import { claimPatches } from './user/claims';
import { notificationPatches } from './user/notifications';
import { rosterPatches } from './user/roster';
import { checkInPlaceWatchers } from './workers/checkInPlaces';
import { checkInWatchers } from './workers/checkIns';
import { checkOutFirstWatchers } from './workers/checkOutFirst';
import { claimWatchers } from './workers/claims';
import { correctionWatchers } from './workers/correction';
import { followingWatchers } from './workers/following';
import { notificationWatchers } from './workers/notifications';
import { listenWith } from './workers/watch';

// The part of the store that the login does without. It comes with the signed-in application, before any of its screens, so that
// whatever they send is answered.

authPatches.add([unsentAuthPatches]);

userPatches.add([checkInPatches, claimPatches, notificationPatches, rosterPatches, ...unsentUserPatches]);

runSignedInWorkers(
  listenWith([
    ...checkInWatchers,
    ...checkInPlaceWatchers,
    ...checkOutFirstWatchers,
    ...claimWatchers,
    ...correctionWatchers,
    ...followingWatchers,
    ...notificationWatchers,
    ...unsentWatchers,
  ]),
);

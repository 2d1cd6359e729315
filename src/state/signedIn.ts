import { runSignedInWorkers } from './store';
import { setSignedInFamilies } from './user';
import { checkInPatches } from './user/checkIns';
import { claimPatches } from './user/claims';
import { notificationPatches } from './user/notifications';
import { checkInPlaceWatchers } from './workers/checkInPlaces';
import { checkInWatchers } from './workers/checkIns';
import { checkOutFirstWatchers } from './workers/checkOutFirst';
import { claimWatchers } from './workers/claims';
import { correctionWatchers } from './workers/correction';
import { notificationWatchers } from './workers/notifications';
import { listenWith } from './workers/watch';

// The part of the store that the login does without. It comes with the signed-in application, before any of its screens, so that
// whatever they send is answered.

setSignedInFamilies([checkInPatches, claimPatches, notificationPatches]);

runSignedInWorkers(
  listenWith([
    ...checkInWatchers,
    ...checkInPlaceWatchers,
    ...checkOutFirstWatchers,
    ...claimWatchers,
    ...correctionWatchers,
    ...notificationWatchers,
  ]),
);

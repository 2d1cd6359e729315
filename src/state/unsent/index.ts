// What answers the actions that no screen sends yet.

import type { Patches } from '../patches';
import type { UserState } from '../user';
import { invalidPlacePatches } from './user/checkIns';
import { ownClaimPatches } from './user/claims';
import { viewedRequestPatches } from './user/dialogs';
import { employeesPatches } from './user/employees';
import { factPatches } from './user/facts';
import { requestPatches } from './user/requests';
import { officeRosterPatches } from './user/roster';
import { signInPatches } from './user/signIns';
import { ownClaimWatchers } from './workers/claims';
import { employeesWatchers } from './workers/employees';
import { factWatchers } from './workers/facts';
import { requestWatchers } from './workers/requests';
import { rosterWatchers } from './workers/roster';
import { signInRuleWatchers } from './workers/signInRules';
import { signInWatchers } from './workers/signIns';

export { unsentAuthPatches } from './auth';

/**
 * No action type has an entry in two of these maps, so their order decides nothing among them.
 */
export const unsentUserPatches: Patches<UserState>[] = [
  employeesPatches,
  factPatches,
  invalidPlacePatches,
  officeRosterPatches,
  ownClaimPatches,
  requestPatches,
  signInPatches,
  viewedRequestPatches,
];

/**
 * Each workers file exports an array, hence the spreading into one flat list. An attempt whose
 * watcher is dropped from here would still reach the patches: FETCH_ROSTER_ATTEMPT would raise
 * RosterIsLoading, with no worker of this list to fetch the page and lower it again.
 */
export const unsentWatchers = [
  ...employeesWatchers,
  ...factWatchers,
  ...ownClaimWatchers,
  ...requestWatchers,
  ...rosterWatchers,
  ...signInRuleWatchers,
  ...signInWatchers,
];

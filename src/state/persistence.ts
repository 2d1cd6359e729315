import type { Slices } from './rootReducer';
import { shareStorage } from './sharedStorage';
import type { SavedAccount } from './types';

const KEY = 'attendance_root';
const ENTRY = `persist:${KEY}`;

const storage = shareStorage(ENTRY);

export const isStoredStateRead = storage.isRead;

/** Lays what was stored over the initial slices. What can't have come from here counts as not stored. */
function restored(stored: Partial<Slices>, _before: Slices, initial: Slices): Slices {
  const { auth, LoginUserList } = stored;
  const accounts = LoginUserList?.usersList;
  return {
    ...initial,
    auth: auth?.userProfile ? { ...initial.auth, ...auth } : initial.auth,
    LoginUserList: { usersList: Array.isArray(accounts) ? accounts.filter((account) => account?.user) : [] },
  };
}

/** The stored entry is an object whose members are the two slices, each as a JSON text of its own. */
export const persistence = {
  key: KEY,
  storage,
  whitelist: ['auth', 'LoginUserList'],
  // The storage itself gives up in time.
  timeout: 0,
  throttle: 500,
  stateReconciler: restored,
};

/** Changes the account of the stored entry and nothing else: the device's id, for one, stays. */
export async function storeAccount({ access_token, user }: SavedAccount) {
  const entry = JSON.parse((await storage.getItem(ENTRY)) ?? '{}');
  const auth = JSON.stringify({ ...JSON.parse(entry.auth), token: access_token, userProfile: user });
  await storage.setItem(ENTRY, JSON.stringify({ ...entry, auth }));
}

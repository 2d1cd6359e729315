import { dispatchToSession } from '@/foundation/session';
import { lateStorage } from '@/platform/lateStorage';
import { onOtherWindow, sharedItem } from '@/platform/storage';
import { restartApplication } from '@/platform/updates';
import { accountsFound, accountsSavedElsewhere } from './actions/account';
import type { SavedAccountsState } from './savedAccounts';

// The windows of a browser store in the same place. Whoever is signed in or out in one of them is so in all.

/** The accounts of a stored entry that can be used without a login. */
function accountsIn(entry: string | null) {
  try {
    const { auth, LoginUserList } = JSON.parse(entry ?? '');
    const { usersList }: SavedAccountsState = JSON.parse(LoginUserList);
    const saved = usersList.filter((account) => account?.user);
    const tokens = saved.map(({ access_token }) => access_token).join();
    return { inUse: JSON.parse(auth).token, saved, tokens };
  } catch {
    return { inUse: null, saved: [], tokens: '' };
  }
}

type Accounts = ReturnType<typeof accountsIn>;

const areSame = (one: Accounts, other: Accounts) => one.inUse === other.inUse && one.tokens === other.tokens;

const storage = lateStorage(
  (entry) => accountsIn(entry).inUse !== null,
  (entry) => dispatchToSession(accountsFound(accountsIn(entry).saved)),
);

/** A place to store the account state that never writes over what another window has done to the accounts. */
export function shareStorage(name: string) {
  /** The accounts as this window knows them; nothing before it has read any. */
  let known: Accounts | undefined;
  let isOvertaken = false;

  /**
   * Takes over which accounts another window has saved or removed. Once that has changed who is signed in, or both have changed
   * something, this one stores no more and starts anew. Answers whether `own` accounts may be written.
   */
  function mayWrite(own = known) {
    const entry = sharedItem(name);
    if (isOvertaken || entry === undefined || !known || !own) return !isOvertaken;
    const stored = accountsIn(entry);
    if (areSame(stored, known)) return true;
    if (stored.inUse === known.inUse && areSame(own, known)) {
      known = stored;
      // The store may be in the middle of a change. This one is written in its turn, with whatever else was to be.
      Promise.resolve().then(() => dispatchToSession(accountsSavedElsewhere(stored.saved)));
    } else {
      isOvertaken = true;
      restartApplication();
    }
    return false;
  }

  onOtherWindow(() => mayWrite());

  return {
    ...storage,
    async getItem(key: string) {
      const entry = await storage.getItem(key);
      known = accountsIn(entry);
      return entry;
    },
    async setItem(key: string, entry: string) {
      const own = accountsIn(entry);
      if (!mayWrite(own)) return;
      const before = known;
      known = own;
      try {
        await storage.setItem(key, entry);
      } catch (error) {
        known = before;
        throw error;
      }
    },
  };
}

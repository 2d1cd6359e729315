import { forgetFormerInstallation } from '@/platform/formerInstallation';
import { onOtherWindow, sharedItem, storage } from '@/platform/storage';
import { restartApplication } from '@/platform/updates';

// The windows of a browser store in the same place. Whoever is signed in or out in one of them is so in all.

/** The accounts of a stored entry that can be used without a login; the one in use is the first. */
function accountsIn(entry: string | null) {
  try {
    const { auth, LoginUserList } = JSON.parse(entry ?? '');
    const saved: { access_token?: string }[] = JSON.parse(LoginUserList).usersList;
    return [JSON.parse(auth).token, ...saved.map(({ access_token }) => access_token)].join();
  } catch {
    return '';
  }
}

/** A place to store the account state that never writes over what another window has done to the accounts. */
export function shareStorage(name: string) {
  /** The accounts as this window knows them; nothing before it has read any. */
  let known: string | undefined;
  let isOvertaken = false;

  /** Once another window has changed the accounts, this one stores no more and starts anew. */
  function mayWrite() {
    const entry = sharedItem(name);
    const isKnown = entry === undefined || known === undefined || accountsIn(entry) === known;
    if (!isKnown && !isOvertaken) {
      isOvertaken = true;
      restartApplication();
    }
    return !isOvertaken;
  }

  onOtherWindow(mayWrite);

  return {
    ...storage,
    async getItem(key: string) {
      await forgetFormerInstallation(key);
      const entry = await storage.getItem(key);
      known = accountsIn(entry);
      return entry;
    },
    async setItem(key: string, entry: string) {
      if (!mayWrite()) return;
      const before = known;
      known = accountsIn(entry);
      try {
        await storage.setItem(key, entry);
      } catch (error) {
        known = before;
        throw error;
      }
    },
  };
}

import { forgetFormerInstallation } from './formerInstallation';
import { patiently } from './patiently';
import { storage } from './storage';

async function read(key: string) {
  await forgetFormerInstallation(key);
  return storage.getItem(key);
}

/**
 * The storage of who is signed in, which a phone may fail to read at a start. Whatever is there then stays for the next one, until
 * somebody logs in and an entry `isSignedIn`. What can be read by that time is `found`: that has everything written as one entry.
 */
export function lateStorage(isSignedIn: (entry: string) => boolean, found: (entry: string | null) => void) {
  let isRead = false;
  let joining: Promise<void> | undefined;
  let written: Promise<void> | undefined;

  async function join(key: string) {
    const entry = await read(key).catch(() => null);
    isRead = true;
    found(entry);
    await written;
  }

  return {
    ...storage,
    isRead: () => isRead,
    async getItem(key: string) {
      const entry = await patiently(() => read(key));
      isRead = true;
      return entry;
    },
    async setItem(key: string, entry: string) {
      if (isRead) {
        written = storage.setItem(key, entry);
        return written;
      }
      if (isSignedIn(entry)) joining ??= join(key);
      return joining;
    },
  };
}

import { storage } from './storage';

type Entry = string | null;

/** Browsers can read theirs at any time. */
export const lateStorage = (_isSignedIn: (entry: Entry) => boolean, _found: (entry: Entry) => void) => ({
  ...storage,
  isRead: () => true,
});

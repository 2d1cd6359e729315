import type { UpdateWatcher } from './types';
import { leaveSilently } from './unload.web';

export type { UpdateStatus } from './types';

/** Without a connection a browser would lose the page. */
async function connection() {
  if (!navigator.onLine) await new Promise((back) => addEventListener('online', back, { once: true }));
}

/** Starts the application anew, without a connection once it is back, if `mayGo` says so by then. */
export async function restartApplication(mayGo = async () => true): Promise<void> {
  await connection();
  if (await mayGo()) leaveSilently(() => location.reload());
}

/** Fetches a new version, without a word. A browser loads the newest at each start. */
export async function checkForUpdate(): Promise<void> {}

/** Looks for a new version while nobody stands before a kiosk. A browser has no update service to ask. */
export const lookAtRest = () => {};

/** Looks for a new version now and at each return to the application. A browser has no update service to report. */
export const watchUpdates = (_watcher: UpdateWatcher) => () => {};

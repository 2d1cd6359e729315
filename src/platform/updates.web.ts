import type { UpdateWatcher } from './types';
import { leaveSilently } from './unload.web';

export type { UpdateStatus } from './types';

/** Without a connection a browser would lose the page. */
async function connection() {
  if (!navigator.onLine) await new Promise((back) => addEventListener('online', back, { once: true }));
}

/** Starts the application anew, without a connection once it is back. */
export async function restartApplication(): Promise<void> {
  await connection();
  leaveSilently(() => location.reload());
}

/** The same for whoever asks for it: the browser asks back where something entered would be lost. */
export async function restartWhenAsked(): Promise<void> {
  await connection();
  location.reload();
}

/** Fetches a new version, without a word. A browser loads the newest at each start. */
export async function checkForUpdate(): Promise<void> {}

/** Looks for a new version while nobody stands before a kiosk. A browser has no update service to ask. */
export const lookAtRest = () => {};

/** Looks for a new version now and at each return to the application. A browser has no update service to report. */
export const watchUpdates = (_watcher: UpdateWatcher) => () => {};

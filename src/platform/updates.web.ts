import type { UpdateWatcher } from './types';
import { leaveSilently } from './unload.web';

export type { UpdateStatus } from './types';

/** Starts the application anew; without a connection once it is back, since a browser would lose the page. */
export async function restartApplication(): Promise<void> {
  if (!navigator.onLine) await new Promise((back) => addEventListener('online', back, { once: true }));
  leaveSilently(() => location.reload());
}

/** The same for whoever asks for it: the browser asks back where something entered would be lost. */
export const restartWhenAsked = () => location.reload();

/** Fetches a new version, without a word. A browser loads the newest at each start. */
export async function checkForUpdate(): Promise<void> {}

/** Looks for a new version now and at each return to the application. A browser has no update service to report. */
export const watchUpdates = (_watcher: UpdateWatcher) => () => {};

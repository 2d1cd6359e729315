import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';
import { AppState } from 'react-native';
import type { UpdateWatcher } from './types';

export type { UpdateStatus } from './types';

const hasService = Updates.isEnabled && !__DEV__;

/** Starts the application anew if `mayGo` says so, in a version that was installed meanwhile if there is one. */
export async function restartApplication(mayGo = async () => true): Promise<void> {
  if (await mayGo()) await (hasService ? Updates.reloadAsync() : reloadAppAsync());
}

async function isBehind() {
  const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
  return isAvailable || isRollBackToEmbedded;
}

/** Fetches a new version without a word, for the next return to install; fails when the service can't be reached. */
export async function checkForUpdate(): Promise<void> {
  if (hasService && (await isBehind())) await Updates.fetchUpdateAsync();
}

const HOUR = 60 * 60_000;
let lookedAt = 0;
let look = () => {};

/**
 * Looks as at a return while nobody stands before a kiosk, at most once an hour: each download takes the screens away, and a weak
 * connection may fail them all.
 */
export function lookAtRest() {
  if (Date.now() - lookedAt >= HOUR) look();
}

/**
 * Looks for a new version now and at each return to the application, except to a kiosk, and installs it for the next start; the
 * result ends the watch. Where there is no update service, nothing is reported. Whoever is busy gets it at a later return.
 */
export function watchUpdates({
  onStatus,
  onProgress,
  isBusy: isUserBusy,
  isKiosk,
}: UpdateWatcher): () => void {
  if (!hasService) return () => {};
  let isBusy = false;

  async function update() {
    if (isBusy) return;
    isBusy = true;
    lookedAt = Date.now();
    try {
      onStatus('checking');
      const isFetched = Updates.latestContext.isUpdatePending;
      if (!isFetched && !(await isBehind())) return onStatus('upToDate');
      if (isUserBusy()) return;
      if (!isFetched) {
        onStatus('downloading');
        await Updates.fetchUpdateAsync();
      }
      onStatus('installed');
    } catch (error) {
      console.log('The update failed', error);
      onStatus('failed');
    } finally {
      isBusy = false;
    }
  }

  const progress = Updates.addUpdatesStateChangeListener(({ context }) => {
    // The service tells the share that has arrived, not its bytes.
    if (context.isDownloading) onProgress({ receivedBytes: context.downloadProgress, totalBytes: 1 });
  });
  const returns = AppState.addEventListener('change', (state) => {
    if (state === 'active' && !isKiosk()) update();
  });
  look = update;
  update();

  return () => {
    progress.remove();
    returns.remove();
    look = () => {};
  };
}

import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';
import { AppState } from 'react-native';
import type { UpdateWatcher } from './types';

export type { UpdateStatus } from './types';

const hasService = Updates.isEnabled && !__DEV__;

/** Starts the application anew, in a version that was installed meanwhile if there is one. */
export const restartApplication = (): Promise<void> =>
  hasService ? Updates.reloadAsync() : reloadAppAsync();

async function isBehind() {
  const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
  return isAvailable || isRollBackToEmbedded;
}

/** Looks for a new version and installs it at once, without a word; fails when the service can't be reached. */
export async function checkForUpdate(): Promise<void> {
  if (!hasService || !(await isBehind())) return;
  await Updates.fetchUpdateAsync();
  await Updates.reloadAsync();
}

/**
 * Looks for a new version now and at each return to the application, and installs it for the next start; the result
 * ends the watch. Where there is no update service, nothing is reported.
 */
export function watchUpdates({ onStatus, onProgress }: UpdateWatcher): () => void {
  if (!hasService) return () => {};
  let isBusy = false;

  async function update() {
    if (isBusy) return;
    isBusy = true;
    try {
      onStatus('checking');
      if (!(await isBehind())) return onStatus('upToDate');
      onStatus('downloading');
      await Updates.fetchUpdateAsync();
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
    if (state === 'active') update();
  });
  update();

  return () => {
    progress.remove();
    returns.remove();
  };
}

import { restartApplication } from '@/platform/updates';
import { persistor } from '@/state/store';

/** Restarts with the newest state saved: it is written with a delay otherwise. */
export async function restart() {
  await persistor.flush();
  await restartApplication();
}

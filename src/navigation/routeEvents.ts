import { navigation } from '@/components/navigate';
import { trackEvent } from '@/platform/analytics';

let reported: string | undefined;

/** Tells the analytics service which screen is shown now, unless it is the first one or has the last one's name. */
export async function reportRoute() {
  const name: string | undefined = navigation.getCurrentRoute()?.name;
  // The main stack shows a screen of its own once its code is loaded.
  if (!name || name === 'MainStack' || name === reported) return;

  const before = reported;
  reported = name;
  if (before === undefined) return;
  try {
    await trackEvent('route', { screen_name: name });
  } catch {
    if (reported === name) reported = before;
  }
}

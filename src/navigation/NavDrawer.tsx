import { AboveScreensHost } from '@/components/float/AboveScreens';
import '@/state/signedIn';
import { Overlays } from './overlays';
import { TabNavigator } from './TabNavigator';

/** The signed-in application. */
export function NavDrawer() {
  return (
    <>
      <TabNavigator />
      <Overlays />
      <AboveScreensHost />
    </>
  );
}

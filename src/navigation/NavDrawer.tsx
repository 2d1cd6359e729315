import { Overlays } from './overlays';
import { TabNavigator } from './TabNavigator';

/** The signed-in application. */
export function NavDrawer() {
  return (
    <>
      <TabNavigator />
      <Overlays />
    </>
  );
}

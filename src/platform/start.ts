import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { keepLaunchScreen } from './launch';
import { withoutStrayPresses } from './phone/strayPresses';
import { followTimeZone } from './phone/timeZone';
import { discardPicked } from './uploads';

/** Draws the application. The function keeps its modules from running before they are needed. */
export function startApplication(root: () => ComponentType) {
  keepLaunchScreen();
  followTimeZone();
  discardPicked();
  registerRootComponent(withoutStrayPresses(root()));
}

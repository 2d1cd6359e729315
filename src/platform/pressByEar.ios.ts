import type { GestureResponderEvent } from 'react-native';
import { clickCounts } from './phone/strayPresses';

/** An iPhone's screen reader has the middle of a control touched, and whatever lies over it, unless it is told what to do. */
export const pressByEar = (press: () => unknown) => ({
  onAccessibilityTap: (tap: GestureResponderEvent) => clickCounts(tap) && press(),
});

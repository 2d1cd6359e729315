import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated } from 'react-native';
import type { EnteringProps } from './overlayLayerTypes';

export { WindowLayer as OverlayLayer } from './WindowLayer';

/** Moves its content up into place when it appears, unless the user wants less motion. */
export function Entering({ children, from, style }: EnteringProps) {
  const [offset] = useState(() => new Animated.Value(from));

  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then((reduced) =>
      Animated.timing(offset, { toValue: 0, duration: reduced ? 0 : 220, useNativeDriver: true }).start(),
    );
  }, [offset]);

  return <Animated.View style={[style, { transform: [{ translateY: offset }] }]}>{children}</Animated.View>;
}

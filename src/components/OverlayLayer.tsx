import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Modal } from 'react-native';
import type { EnteringProps, OverlayLayerProps } from './overlayLayerTypes';

/** A layer over the whole window, also over its system bars. The newest is on top. */
export function OverlayLayer({ children, onRequestClose }: OverlayLayerProps) {
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={() => onRequestClose?.()}
    >
      {children}
    </Modal>
  );
}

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

import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { OverlayLayerProps } from './overlayLayerTypes';

/**
 * A layer over the whole window, also over its system bars. The newest is on top.
 *
 * No `Modal`: iPhones present one at a time and drop a second one, also the camera, while the first is still closing.
 */
export function WindowLayer({ children, onRequestClose }: OverlayLayerProps) {
  return (
    <FullWindowOverlay>
      <View style={styles.window} onAccessibilityEscape={onRequestClose}>
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });

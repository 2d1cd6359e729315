import { Modal, StyleSheet, View } from 'react-native';
import type { OverlayLayerProps } from './overlayLayerTypes';

/** A layer over the whole window, also over its system bars. The newest is on top. */
export function WindowLayer({ children, role, label, onRequestClose }: OverlayLayerProps) {
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={() => onRequestClose?.()}
    >
      <View role={role} aria-label={label} style={styles.window}>
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });

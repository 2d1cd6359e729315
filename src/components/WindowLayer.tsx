import { Modal } from 'react-native';
import type { OverlayLayerProps } from './overlayLayerTypes';

/** A layer over the whole window, also over its system bars. The newest is on top. */
export function WindowLayer({ children, onRequestClose }: OverlayLayerProps) {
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

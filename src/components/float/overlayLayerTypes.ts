import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface OverlayLayerProps {
  children: ReactNode;
  role: 'dialog' | 'alertdialog';
  label?: string;
  /** The id of what screen readers read after the name; only browsers ask for it. */
  describedBy?: string;
  /** Stays above layers that open later. */
  aboveAll: boolean;
  /** The user asked to leave: the Escape key or the device's back gesture. */
  onRequestClose?: () => void;
}

export interface EnteringProps {
  /** Names it for browsers. */
  id?: string;
  children: ReactNode;
  /** How far below its place the content starts, in points. */
  from: number;
  style?: StyleProp<ViewStyle>;
}

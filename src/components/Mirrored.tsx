import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isLayoutRightToLeft } from '../platform/direction';

/** Turns a drawing that points along the line of reading with the layout. */
export const Mirrored = ({ children }: { children: ReactNode }) => (
  <View style={isLayoutRightToLeft() && styles.turned}>{children}</View>
);

const styles = StyleSheet.create({ turned: { transform: [{ scaleX: -1 }] } });

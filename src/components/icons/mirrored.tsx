import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { isLayoutRightToLeft } from '@/platform/direction';
import type { IconProps } from './Icon';

/** An icon that points along the line of reading turns with the layout. */
export const mirrored = (Icon: ComponentType<IconProps>) => (props: IconProps) => (
  <View style={isLayoutRightToLeft() && styles.turned}>
    <Icon {...props} />
  </View>
);

const styles = StyleSheet.create({ turned: { transform: [{ scaleX: -1 }] } });

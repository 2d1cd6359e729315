import type { ReactNode } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

/** In points, for letters of the usual size: three of them hold a time with its sign. */
const PART = 22;

interface ColumnProps {
  /** How many parts of the line it has. */
  parts: number;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Stands beside the others of a line that wraps: what larger letters leave no room for goes below them. */
export function Column({ parts, children, style }: ColumnProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[{ flexGrow: parts, flexShrink: 1, flexBasis: parts * PART * fontScale }, style]}>
      {children}
    </View>
  );
}

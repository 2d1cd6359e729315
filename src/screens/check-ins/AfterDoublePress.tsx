import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLasting } from '../../components/hooks';

interface AfterDoublePressProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Holds what appears where the user has just pressed something else. It takes no presses for a moment: the second tap of a
 * double press must not send a form that nobody has read.
 */
export function AfterDoublePress({ style, children }: AfterDoublePressProps) {
  const isSettled = useLasting(true);
  return (
    <View pointerEvents={isSettled ? 'auto' : 'none'} style={style}>
      {children}
    </View>
  );
}

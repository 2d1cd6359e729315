import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLasting } from './hooks';

/** Nobody reads faster: a press before that was meant for what stood there a moment ago. */
export const READING_MILLISECONDS = 700;

/** Takes the presses on its content and does nothing with them. In browsers only a style sheet can say so, no plain object. */
export const { unread } = StyleSheet.create<{ unread: ViewStyle }>({ unread: { pointerEvents: 'box-only' } });

interface ReadFirstProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Holds what appears inside an open dialog where the user has just pressed something else: it takes no press until a person
 * can have read it. Each step needs a `key` of its own.
 */
export function ReadFirst({ style, children }: ReadFirstProps) {
  const isRead = useLasting(true, READING_MILLISECONDS);
  return <View style={[style, !isRead && unread]}>{children}</View>;
}

import { type ReactNode, useEffect } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface EnteredProps {
  children: ReactNode;
  /** It is on its way to the service. */
  isSending: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Holds all fields of a form. What was entered stays as it is sent: until the answer no press, key or screen reader reaches it. */
export function Entered({ children, isSending, style }: EnteredProps) {
  useEffect(() => {
    // The field that has the focus would go on taking keys.
    if (isSending) Keyboard.dismiss();
  }, [isSending]);

  return (
    <View inert={isSending} aria-hidden={isSending} style={[style, isSending && styles.held]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });

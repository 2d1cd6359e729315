import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { textStart } from '@/platform/direction';
import { colors } from './styles';
import { typeface } from './typography';
import { UserText } from './UserText';

interface FactProps {
  icon?: ReactNode;
  children: ReactNode;
  /** Over how many lines the text may run. */
  lines?: number;
  style?: StyleProp<ViewStyle>;
}

/** A time, a place or a number behind its sign. */
export const Fact = ({ icon, children, lines = 2, style }: FactProps) => (
  <View style={[styles.fact, style]}>
    {icon}
    <UserText numberOfLines={lines} style={styles.text}>
      {children}
    </UserText>
  </View>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, ...typeface('regular', 13, colors.text), textAlign: textStart },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { colors } from '../../../components/styles';
import { typeface } from '../../../components/typography';
import { textStart } from '../../../platform/direction';

interface FactProps {
  icon: ReactNode;
  children: ReactNode;
  /** Over how many lines the text may run. */
  lines?: number;
  style?: StyleProp<ViewStyle>;
}

/** A time or a place behind its sign. */
export const Fact = ({ icon, children, lines = 2, style }: FactProps) => (
  <View style={[styles.fact, style]}>
    {icon}
    <Text numberOfLines={lines} style={styles.text}>
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: {
    flexShrink: 1,
    ...typeface('regular', 13, colors.text),
    textAlign: textStart,
  },
});

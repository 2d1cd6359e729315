import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { inOneAmount } from '@/foundation/amounts';

interface PayslipRowProps {
  /** The label. */
  children: ReactNode;
  amount?: string;
  amountStyle?: StyleProp<TextStyle>;
}

/** A label and its amount. */
export const PayslipRow = ({ children, amount, amountStyle }: PayslipRowProps) => (
  <View style={styles.row}>
    <View style={styles.label}>{children}</View>
    {amount !== undefined && (
      <View style={styles.column}>
        <Text style={[styles.amount, amountStyle]}>{inOneAmount(amount)}</Text>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  label: { flex: 1 },
  // Amounts stand under each other by their cents, also where lines run right to left.
  column: { direction: 'ltr', minWidth: 100, alignItems: 'flex-end' },
  amount: { ...typeface('regular', 14, colors.text), fontVariant: ['tabular-nums'] },
});

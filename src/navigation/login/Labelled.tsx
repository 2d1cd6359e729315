import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textStart } from '@/platform/direction';

interface LabelledProps {
  /** Translation key. */
  label: string;
  children: ReactNode;
}

/** A field under its label. */
export function Labelled({ label, children }: LabelledProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{t(label)}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { ...typeface('regular', 15, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
});

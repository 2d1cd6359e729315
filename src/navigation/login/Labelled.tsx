import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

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
      <Text style={[sharedStyles.labelLg, sharedStyles.textDark, styles.label]}>{t(label)}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: typeface('regular', 15),
});

import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { TextField } from '@/components/form/TextField';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

interface NumberFieldProps extends Omit<ComponentProps<typeof TextField>, 'end'> {
  /** Translation key; stands at the end of the box. */
  unit?: string;
}

export function NumberField({ unit, ...field }: NumberFieldProps) {
  const { t } = useTranslation();
  return (
    <TextField
      keyboardType="decimal-pad"
      {...field}
      end={unit && <Text style={styles.unit}>{t(unit)}</Text>}
    />
  );
}

const styles = StyleSheet.create({
  unit: { ...typeface('regular', 13, colors.text), paddingHorizontal: 12 },
});

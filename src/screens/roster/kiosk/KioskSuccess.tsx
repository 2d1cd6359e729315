import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

export function KioskSuccess() {
  const { t } = useTranslation();
  return (
    <View role="status" style={styles.success}>
      <Text style={styles.title}>{t('Success')}</Text>
      <Glyph name="check" size={80} color={colors.success} strokeWidth={2.4} />
    </View>
  );
}

const styles = StyleSheet.create({
  success: { alignItems: 'center', gap: 6 },
  title: { ...typeface('semiBold', 18, colors.successText), textAlign: 'center' },
});

import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

export function KioskSuccess({ isSmall }: { isSmall: boolean }) {
  const { t } = useTranslation();
  return (
    <View role="status" style={[styles.success, isSmall && styles.inOneLine]}>
      <Text style={styles.title}>{t('Success')}</Text>
      <Glyph name="check" size={isSmall ? 36 : 80} color={colors.success} strokeWidth={2.4} />
    </View>
  );
}

const styles = StyleSheet.create({
  success: { alignItems: 'center', gap: 6 },
  inOneLine: { flexDirection: 'row', justifyContent: 'center' },
  title: { ...typeface('semiBold', 18, colors.successText), textAlign: 'center' },
});

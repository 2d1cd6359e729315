import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';

/** Stands in place of a day's work where there is none; somebody may have planned some since. */
export function NoWork({ onRetry }: { onRetry: () => unknown }) {
  const { t } = useTranslation();
  return (
    <View style={styles.notice}>
      <Text style={styles.text}>{t('no data available')}</Text>
      <Button title="please try again" does="shows" backgroundColor="#fff" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 12, paddingTop: 50, paddingHorizontal: 40 },
  text: { ...typeface('regular', 15, colors.text), textAlign: 'center' },
});

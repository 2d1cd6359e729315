import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { reasonOf } from '@/api/errors';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Button } from '@/components/press/Buttons';

/** Says above what is known that it may be outdated. Taken up again, the screen tries again by itself. */
export function NotFetched({ error, onRetry }: { error: unknown; onRetry: () => unknown }) {
  const { t } = useTranslation();
  return (
    <View role="alert" style={styles.notice}>
      <Text style={styles.reason}>{reasonOf(error) || t('network error ,try to reload')}</Text>
      <Button title="please try again" does="shows" backgroundColor="#fff" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 12, marginHorizontal: 20, marginBottom: 12 },
  reason: { ...typeface('regular', 14, colors.dangerText), textAlign: 'center' },
});

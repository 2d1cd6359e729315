import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

/** What whoever stands before the kiosk has to choose from; the text is a translation key. */
export function KioskQuestion({ label }: { label: string }) {
  const { t } = useTranslation();
  return <Text style={styles.question}>{t(label)}</Text>;
}

const styles = StyleSheet.create({
  question: { ...typeface('regular', 15, colors.text), textAlign: 'center' },
});

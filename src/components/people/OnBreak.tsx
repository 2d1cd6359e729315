import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { textStart } from '@/platform/direction';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';

/** Says of somebody that they take a break now. */
export function OnBreak() {
  const { t } = useTranslation();
  return <Text style={styles.text}>{t('on break')}</Text>;
}

const styles = StyleSheet.create({
  text: { ...typeface('medium', 12, colors.warningText), flexShrink: 0, textAlign: textStart },
});

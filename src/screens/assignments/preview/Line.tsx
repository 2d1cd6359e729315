import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textStart } from '@/platform/direction';

interface LineProps {
  /** Translation key, or text that is translated already. */
  text: string;
  isStrong?: boolean;
}

/** A sentence about the assignment. */
export function Line({ text, isStrong = false }: LineProps) {
  const { t } = useTranslation();
  return <Text style={isStrong ? styles.strong : styles.plain}>{t(text)}</Text>;
}

const styles = StyleSheet.create({
  plain: { ...typeface('regular', 14, colors.text), textAlign: textStart },
  strong: { ...typeface('semiBold', 14, colors.dark), textAlign: textStart, textTransform: 'capitalize' },
});

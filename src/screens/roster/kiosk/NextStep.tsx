import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface NextStepProps {
  /** Translation key. */
  title: string;
  disabled?: boolean;
  onPress: () => void;
}

export function NextStep({ title, disabled, onPress }: NextStepProps) {
  const { t } = useTranslation();
  return (
    <Press disabled={disabled} onPress={onPress} style={styles.step}>
      <Text style={styles.title}>{t(title)}</Text>
      <Glyph name="forward" size={16} color={colors.accentText} />
    </Press>
  );
}

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 44 },
  title: typeface('medium', 15, colors.accentText),
});

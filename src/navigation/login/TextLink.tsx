import { useTranslation } from 'react-i18next';
import { StyleSheet, Text } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';

interface TextLinkProps {
  /** Translation key. */
  title: string;
  onPress: () => void;
  /** Stands at the end of its line in place of the middle. */
  isAtEnd?: boolean;
}

export function TextLink({ title, onPress, isAtEnd = false }: TextLinkProps) {
  const { t } = useTranslation();
  return (
    <Press role="link" onPress={onPress} hasRoom style={[styles.link, isAtEnd && styles.atEnd]}>
      <Text style={styles.text}>{t(title)}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  atEnd: { alignSelf: 'flex-end' },
  text: typeface('medium', 14, colors.accentText),
});

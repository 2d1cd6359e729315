import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, Text } from 'react-native';
import { colors, fingerRoom } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';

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
    <Pressable
      role="link"
      onPress={onPress}
      style={({ pressed }) => [fingerRoom, styles.link, isAtEnd && styles.atEnd, pressed && styles.pressed]}
    >
      <Text style={styles.text}>{t(title)}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  atEnd: { alignSelf: 'flex-end' },
  pressed: { opacity: 0.5 },
  text: typeface('medium', 14, colors.accentText),
});

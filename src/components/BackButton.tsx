import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from './Glyph';
import { goBack } from './navigate';
import { colors } from './styles';

interface BackButtonProps {
  /** One screen back unless the screen says otherwise. */
  onPress?: () => void;
}

export function BackButton({ onPress = goBack }: BackButtonProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('back')}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.circle, pressed && styles.pressed]}
    >
      <Glyph name="back" size={22} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 45,
    height: 45,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.card,
    boxShadow: '0px 2px 6px rgba(0, 0, 0, 0.08)',
  },
  pressed: { backgroundColor: colors.track },
});

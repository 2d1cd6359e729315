import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors, roundControl } from '../looks/styles';
import { goBack } from '../navigate';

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
      style={({ pressed }) => [roundControl, pressed && styles.pressed]}
    >
      <Glyph name="back" size={22} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { backgroundColor: colors.track } });

import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors } from '../looks/styles';

interface AddNewProps {
  /** Translation key: what screen readers call it. */
  label?: string;
  onPress: () => void;
}

/** The round "+" at the top of a list. */
export function AddNew({ label = 'add new', onPress }: AddNewProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t(label)}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Glyph name="plus" color={colors.dark} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.card,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.12)',
  },
  pressed: { opacity: 0.6 },
});

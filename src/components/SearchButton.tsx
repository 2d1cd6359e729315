import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from './Glyph';
import { colors, roundControl } from './styles';

interface SearchButtonProps {
  isOpen: boolean;
  onPress: () => void;
}

/** Shows the search of a list, and puts it away. */
export function SearchButton({ isOpen, onPress }: SearchButtonProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('search')}
      aria-expanded={isOpen}
      onPress={onPress}
      style={({ pressed }) => [roundControl, isOpen && styles.open, pressed && styles.pressed]}
    >
      <Glyph name="search" color={isOpen ? colors.accentText : colors.text} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ open: { backgroundColor: colors.tint }, pressed: { opacity: 0.6 } });

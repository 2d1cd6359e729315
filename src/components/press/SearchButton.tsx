import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors, roundControl } from '../looks/styles';

interface SearchButtonProps {
  isOpen: boolean;
  /** A search holds, though its field may be put away. */
  isHolding?: boolean;
  onPress: () => void;
}

/** Shows the search of a list, and puts it away. */
export function SearchButton({ isOpen, isHolding = isOpen, onPress }: SearchButtonProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('search')}
      aria-expanded={isOpen}
      onPress={onPress}
      style={({ pressed }) => [roundControl, isHolding && styles.open, pressed && styles.pressed]}
    >
      <Glyph name="search" color={isHolding ? colors.accentText : colors.text} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ open: { backgroundColor: colors.tint }, pressed: { opacity: 0.6 } });

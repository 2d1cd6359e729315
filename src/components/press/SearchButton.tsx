import { StyleSheet } from 'react-native';
import { Glyph } from '../looks/Glyph';
import { colors, roundControl } from '../looks/styles';
import { Press } from './Press';

interface SearchButtonProps {
  isOpen: boolean;
  /** A search holds, though its field may be put away. */
  isHolding?: boolean;
  onPress: () => void;
}

/** Shows the search of a list, and puts it away. */
export function SearchButton({ isOpen, isHolding = isOpen, onPress }: SearchButtonProps) {
  return (
    <Press
      label="search"
      aria-expanded={isOpen}
      onPress={onPress}
      style={[roundControl, isHolding && styles.open]}
    >
      <Glyph name="search" color={isHolding ? colors.accentText : colors.text} />
    </Press>
  );
}

const styles = StyleSheet.create({ open: { backgroundColor: colors.tint } });

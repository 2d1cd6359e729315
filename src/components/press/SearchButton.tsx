import { Glyph } from '../looks/Glyph';
import { holding, roundControl } from '../looks/styles';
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
      style={[roundControl, isHolding && holding.ground]}
    >
      <Glyph name="search" color={isHolding ? holding.sign : undefined} />
    </Press>
  );
}

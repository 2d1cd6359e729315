import { Glyph } from '../looks/Glyph';
import { roundControl } from '../looks/styles';
import { goBack } from '../navigate';
import { Press } from './Press';

interface BackButtonProps {
  /** One screen back unless the screen says otherwise. */
  onPress?: () => void;
}

export function BackButton({ onPress = goBack }: BackButtonProps) {
  return (
    <Press label="back" does="shows" onPress={onPress} look="darkens" style={roundControl}>
      <Glyph name="back" size={22} />
    </Press>
  );
}

import type { StyleProp, ViewStyle } from 'react-native';
import { Glyph, type GlyphProps } from '../looks/Glyph';
import { type Effect, Press } from './Press';

interface GlyphButtonProps extends GlyphProps {
  /** What screen readers call it; translation key or finished text. */
  label: string;
  about?: string;
  does?: Effect;
  onPress: () => void;
  disabled?: boolean;
  /** -1 where the Tab key passes it by, since other keys do the same. */
  tabIndex?: 0 | -1;
  /** Only for what opens and closes something. */
  isExpanded?: boolean;
  /** Laid over the room for a finger around the sign. */
  style?: StyleProp<ViewStyle>;
}

/** A control that shows only a sign. */
export function GlyphButton({
  label,
  about,
  does,
  onPress,
  disabled = false,
  tabIndex,
  isExpanded,
  style,
  ...glyph
}: GlyphButtonProps) {
  return (
    <Press
      label={label}
      about={about}
      does={does}
      aria-expanded={isExpanded}
      disabled={disabled}
      tabIndex={tabIndex}
      onPress={onPress}
      hasRoom
      style={style}
    >
      <Glyph {...glyph} />
    </Press>
  );
}

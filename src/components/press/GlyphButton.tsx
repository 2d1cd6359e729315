import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Glyph, type GlyphProps } from '../looks/Glyph';
import { fingerRoom } from '../looks/styles';

interface GlyphButtonProps extends GlyphProps {
  /** What screen readers call it; a translated text. */
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** Only for what opens and closes something. */
  isExpanded?: boolean;
  /** Laid over the room for a finger around the sign. */
  style?: StyleProp<ViewStyle>;
}

/** A control that shows only a sign. */
export function GlyphButton({
  label,
  onPress,
  disabled = false,
  isExpanded,
  style,
  ...glyph
}: GlyphButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-expanded={isExpanded}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [fingerRoom, style, (pressed || disabled) && styles.faint]}
    >
      <Glyph {...glyph} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ faint: { opacity: 0.4 } });

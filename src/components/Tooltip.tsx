import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { textStart } from '../platform/direction';
import { Popover } from './Popover';
import { colors } from './styles';
import { typeface } from './typography';
import { UserText } from './UserText';

interface TooltipProps {
  /** A translated text, or people's own words. */
  text: string;
  /** What is pressed to read it. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A few words more about what is pressed. */
export const Tooltip = ({ text, children, style }: TooltipProps) => (
  <Popover trigger={children} label={text} triggerStyle={style} style={styles.ground}>
    <UserText style={styles.text}>{text}</UserText>
  </Popover>
);

interface CutTextProps {
  /** A translated text, or people's own words. */
  text: string;
  /** What a press shows, where that isn't just the same. */
  whole?: string;
  color?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** One line on a rounded ground, cut where the room ends: a press shows the whole of it. */
export const CutText = ({
  text,
  whole = text,
  color = colors.text,
  backgroundColor = colors.track,
  style,
}: CutTextProps) => (
  <Tooltip text={whole} style={[styles.chip, { backgroundColor }, style]}>
    <UserText numberOfLines={1} style={[styles.line, { color }]}>
      {text}
    </UserText>
  </Tooltip>
);

const styles = StyleSheet.create({
  ground: { minWidth: 0, paddingVertical: 8, paddingHorizontal: 12, backgroundColor: colors.dark },
  text: { ...typeface('regular', 13, '#fff'), textAlign: textStart },
  chip: {
    maxWidth: '100%',
    minHeight: 30,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  line: { ...typeface('regular', 12), textAlign: textStart },
});

import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { textStart } from '@/platform/direction';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { UserText } from '../looks/UserText';
import { Popover } from './Popover';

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
  /** Stands before it, whole: a translation key. */
  label?: string;
  /** A translated text, or people's own words. */
  text: string;
  /** What a press shows, where that isn't just the same. */
  whole?: string;
  color?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** One line on a rounded ground, cut where the room ends: a press shows the whole of it. */
export function CutText({
  label,
  text,
  whole,
  color = colors.text,
  backgroundColor = colors.track,
  style,
}: CutTextProps) {
  const { t } = useTranslation();
  const name = label && `${t(label)}:`;
  return (
    <Tooltip
      text={whole ?? [name, text].filter(Boolean).join(' ')}
      style={[styles.chip, { backgroundColor }, style]}
    >
      {name && (
        <Text numberOfLines={1} style={[styles.label, { color }]}>
          {name}
        </Text>
      )}
      {/* By itself it is cut at its own end, whatever the direction of the label. */}
      <UserText numberOfLines={1} style={[styles.line, { color }]}>
        {text}
      </UserText>
    </Tooltip>
  );
}

const styles = StyleSheet.create({
  ground: { minWidth: 0, paddingVertical: 8, paddingHorizontal: 12, backgroundColor: colors.dark },
  text: { ...typeface('regular', 13, '#fff'), textAlign: textStart },
  chip: {
    maxWidth: '100%',
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  label: { flexShrink: 0, ...typeface('regular', 12) },
  line: { flexShrink: 1, ...typeface('regular', 12), textAlign: textStart },
});

/*
 * The heading of one section of the board: a colored dot, the translated label, the number of
 * tasks and an arrow. It holds no state; whether the section is open comes in as isOpen, and a
 * press is merely reported to the caller. The arrow points up while the section is open, and
 * aria-expanded tells screen readers the same.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';
import type { Section } from './boardRows';

/** Opens the tasks of one status, and puts them away. */
export function SectionHead({ label, color, count, isOpen, onPress }: Section & { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Press aria-expanded={isOpen} onPress={onPress} style={styles.head}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={styles.title}>{t(label)}</Text>
      <Text style={styles.count}>{count}</Text>
      <Glyph name={isOpen ? 'up' : 'down'} size={18} />
    </Press>
  );
}

/**
 * The automatic margin after the count takes up the spare width, which keeps the count beside the
 * title and pushes the arrow to the far end. A long title shrinks rather than driving them out.
 */
const styles = StyleSheet.create({
  head: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 15,
    marginBottom: 10,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colors.card,
    boxShadow: '0px 2px 1.84px rgba(0, 0, 0, 0.1)',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  title: { flexShrink: 1, ...typeface('medium', 15, colors.dark), textAlign: textStart },
  count: {
    ...typeface('medium', 12, colors.text),
    minWidth: 26,
    marginEnd: 'auto',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: colors.track,
    textAlign: 'center',
  },
});

import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { keptCapitals } from '@/components/looks/keptCapitals';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { textStart } from '@/platform/direction';

interface MenuCardProps {
  /** Translation key. */
  label: string;
  icon?: ReactNode;
  onPress: () => void;
}

/** On smaller phones the longest word would push the icon out of its card. */
const NARROW = 380;

/** One entry of the menu, half as wide as its row. */
export function MenuCard({ label, icon, onPress }: MenuCardProps) {
  const { t } = useTranslation();
  const text = t(label);
  const isNarrow = useWindowDimensions().width < NARROW;
  return (
    <Press
      onPress={onPress}
      look="darkens"
      style={[styles.card, sharedStyles.shadow, isNarrow && styles.narrow]}
    >
      <Text numberOfLines={2} style={[styles.label, keptCapitals(text), isNarrow && styles.small]}>
        {text}
      </Text>
      {icon}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    // Two share a row with the gap between them.
    flexBasis: '45%',
    maxWidth: '48.6%',
    flexGrow: 1,
    height: 70,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  narrow: { gap: 2, paddingHorizontal: 6 },
  label: {
    flexShrink: 1,
    ...typeface('regular', 14, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
  small: typeface('regular', 12),
});

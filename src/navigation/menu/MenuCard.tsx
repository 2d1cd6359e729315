import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, Text } from 'react-native';
import { colors, sharedStyles } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textStart } from '@/platform/direction';

interface MenuCardProps {
  /** Translation key. */
  label: string;
  icon?: ReactNode;
  onPress: () => void;
}

/** One entry of the menu, half as wide as its row. */
export function MenuCard({ label, icon, onPress }: MenuCardProps) {
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, sharedStyles.shadow, pressed && styles.pressed]}
    >
      <Text numberOfLines={2} style={styles.label}>
        {t(label)}
      </Text>
      {icon}
    </Pressable>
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
  pressed: { backgroundColor: colors.track },
  label: {
    flexShrink: 1,
    ...typeface('regular', 14, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
  },
});

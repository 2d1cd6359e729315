import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { textStart } from '@/platform/direction';

interface BandProps {
  /** Translation key. */
  title: string;
  children: ReactNode;
}

/** A part of the page under a grey band across the card. */
export function Band({ title, children }: BandProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.part}>
      <Text role="heading" aria-level={2} style={styles.band}>
        {t(title)}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 10 },
  band: {
    ...typeface('medium', 14, colors.dark),
    textAlign: textStart,
    textTransform: 'capitalize',
    marginHorizontal: -15,
    paddingVertical: 6,
    paddingHorizontal: 15,
    backgroundColor: colors.track,
  },
});

import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Glyph, type GlyphName } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';

interface StepCardProps {
  /** To the one before, and to the one after; nothing where there is none. */
  back: (() => void) | undefined;
  forward: (() => void) | undefined;
  children: ReactNode;
}

/** What is shown below, between the ways to its neighbours. */
export function StepCard({ back, forward, children }: StepCardProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <Step sign="back" label={t('previous')} onPress={back} />
      <View style={styles.chosen}>{children}</View>
      <Step sign="forward" label={t('next')} onPress={forward} />
    </View>
  );
}

interface StepProps {
  sign: GlyphName;
  label: string;
  onPress: (() => void) | undefined;
}

const Step = ({ sign, label, onPress }: StepProps) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.step, (pressed || !onPress) && styles.faint]}
  >
    <Glyph name={sign} color={colors.accentText} />
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 15,
    marginVertical: 10,
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: colors.card,
  },
  chosen: { flex: 1 },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.5 },
});

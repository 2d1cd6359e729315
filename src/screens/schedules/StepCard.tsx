import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeardDays } from '@/components/lists/heardTurns';
import { Glyph, type GlyphName } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { Press } from '@/components/press/Press';

interface StepCardProps {
  /** To the one before, and to the one after; nothing where there is none. */
  back: (() => void) | undefined;
  forward: (() => void) | undefined;
  /** What is shown, for whoever doesn't see it; nothing until that is known. */
  shown: string | null | undefined;
  children: ReactNode;
}

/** What is shown below, between the ways to its neighbours. */
export function StepCard({ back, forward, shown, children }: StepCardProps) {
  useHeardDays(shown);

  return (
    <View style={styles.card}>
      <Step sign="back" label="previous" onPress={back} />
      <View style={styles.chosen}>{children}</View>
      <Step sign="forward" label="next" onPress={forward} />
    </View>
  );
}

interface StepProps {
  sign: GlyphName;
  label: string;
  onPress: (() => void) | undefined;
}

const Step = ({ sign, label, onPress }: StepProps) => (
  <Press role="button" label={label} disabled={!onPress} onPress={onPress} style={styles.step}>
    <Glyph name={sign} color={colors.accentText} />
  </Press>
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
});

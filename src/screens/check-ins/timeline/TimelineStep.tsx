import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/components/looks/styles';

interface TimelineStepProps {
  marker: ReactNode;
  /** Whether a line leads on to the next step. */
  leadsOn?: boolean;
  /** Whether a line leads here, where the step before has none. */
  isLedTo?: boolean;
  children: ReactNode;
}

/** An entry of the timeline: a marker in the narrow column at the start, and beside it what happened. */
export function TimelineStep({ marker, leadsOn, isLedTo, children }: TimelineStepProps) {
  return (
    <View style={styles.step}>
      <View style={styles.column}>
        {isLedTo && <View style={[styles.line, styles.above]} />}
        {marker}
        {leadsOn && <View style={[styles.line, styles.below]} />}
      </View>
      <View style={[styles.content, isLedTo && styles.lower]}>{children}</View>
    </View>
  );
}

/** The marker of a sign-in or sign-out. */
export const Dot = ({ color }: { color: string }) => (
  <View style={[styles.dot, { borderColor: color }]}>
    <View style={[styles.core, { backgroundColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 8, paddingHorizontal: 15 },
  column: { width: 40, alignItems: 'center' },
  line: { width: 0, borderWidth: 0.75, borderStyle: 'dashed', borderColor: colors.placeholder },
  above: { height: 20, marginBottom: 4 },
  below: { flex: 1, marginVertical: 4 },
  content: { flex: 1, paddingBottom: 14 },
  lower: { paddingTop: 20 },
  dot: {
    width: 22,
    height: 22,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 11,
    backgroundColor: colors.card,
  },
  core: { width: 10, height: 10, borderRadius: 5 },
});

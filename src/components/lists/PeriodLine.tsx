import { StyleSheet, Text, View } from 'react-native';
import { shownPeriod } from '@/foundation/shownDate';
import { colors } from '../looks/styles';
import { typeface } from '../looks/typography';
import { GlyphButton } from '../press/GlyphButton';
import { useHeardDays } from './heardTurns';

/** Days, "YYYY-MM-DD"; a missing end is open. */
export interface Period {
  from?: string | null;
  to?: string | null;
}

interface PeriodLineProps {
  period: Period;
  /** Shows the month before these days, or the one after them. */
  onTurn?: (by: -1 | 1) => void;
}

/** Which days a list holds, between the ways to the months beside them. */
export function PeriodLine({ period: { from, to }, onTurn }: PeriodLineProps) {
  const days = shownPeriod(from, to);
  useHeardDays(days);

  return (
    <View style={[styles.line, onTurn && styles.turnable]}>
      {onTurn && from && (
        <GlyphButton
          name="back"
          label="previous"
          does="shows"
          onPress={() => onTurn(-1)}
          style={styles.back}
        />
      )}
      <Text style={styles.days}>{days}</Text>
      {onTurn && to && (
        <GlyphButton
          name="forward"
          label="next"
          does="shows"
          onPress={() => onTurn(1)}
          style={styles.forward}
        />
      )}
    </View>
  );
}

const arrow = { position: 'absolute', top: 0, margin: 0 } as const;

const styles = StyleSheet.create({
  line: { alignItems: 'center', justifyContent: 'center', marginVertical: 8 },
  // As wide whatever the days: the arrows stay under the finger.
  turnable: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 320,
    minHeight: 44,
    marginTop: 4,
    marginBottom: 0,
  },
  days: { ...typeface('regular', 13, colors.text), textAlign: 'center', marginHorizontal: 44 },
  back: { ...arrow, start: 0 },
  forward: { ...arrow, end: 0 },
});

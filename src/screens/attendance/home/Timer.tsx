import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { useNow } from '@/components/hooks/useNow';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { clockParts } from '@/foundation/time';
import { calculateElapsedSeconds, percentWorked } from './workedTime';

interface TimerProps {
  /** The date-time of the sign-in. */
  startTime: string;
  requiredHours: number;
}

/** The time worked since the sign-in, and how much of the required hours it fills. */
export function Timer({ startTime, requiredHours }: TimerProps) {
  const { t } = useTranslation();
  const seconds = calculateElapsedSeconds(startTime, useNow());
  const parts = clockParts(seconds);

  return (
    <View style={styles.timer}>
      <View style={styles.line}>
        <View accessible role="timer" aria-label={parts.join(':')} style={styles.clock}>
          {['hours', 'minutes', 'seconds'].map((unit, position) => (
            <Fragment key={unit}>
              {position > 0 && <Text style={styles.colon}>:</Text>}
              <View style={styles.box}>
                <Text style={styles.digits}>{parts[position]}</Text>
              </View>
            </Fragment>
          ))}
        </View>
        <Text style={styles.unit}>{t('hrs')}</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.worked, { width: `${percentWorked(seconds, requiredHours)}%` }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  timer: { alignItems: 'center', gap: 14, paddingVertical: 6 },
  // Times read from left to right in every language.
  clock: { flexDirection: 'row', alignItems: 'center', gap: 5, direction: 'ltr' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    minWidth: 46,
    height: 46,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#EDF7FE',
  },
  digits: { ...typeface('semiBold', 22, colors.dark), fontVariant: ['tabular-nums'] },
  colon: typeface('semiBold', 18, colors.muted),
  unit: { ...typeface('medium', 12, colors.muted), textTransform: 'uppercase' },
  track: { width: '85%', height: 6, borderRadius: 3, backgroundColor: colors.track, overflow: 'hidden' },
  worked: { height: '100%', borderRadius: 3, backgroundColor: colors.accent },
});

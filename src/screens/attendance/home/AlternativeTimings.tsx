import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/components/looks/styles';
import { typeface } from '@/components/looks/typography';
import { Press } from '@/components/press/Press';
import { timeText } from '@/foundation/time';
import { ARROWS_CHOOSE } from '@/platform/choiceGroups';
import { textStart } from '@/platform/direction';
import type { ScheduleRow } from './shiftCards';

interface AlternativeTimingsProps {
  timings: readonly ScheduleRow[];
  chosen?: ScheduleRow;
  onChoose: (timing: ScheduleRow) => void;
}

/** The work timings of a shift to choose from before signing in. */
export const AlternativeTimings = ({ timings, chosen, onChoose }: AlternativeTimingsProps) => (
  <View id={`${ARROWS_CHOOSE}${useId()}`} role="radiogroup" style={styles.timings}>
    {timings.map((timing) => (
      <Timing
        key={timing.actual_work_timing_id}
        timing={timing}
        isChosen={timing === chosen}
        onPress={() => onChoose(timing)}
      />
    ))}
  </View>
);

interface TimingProps {
  timing: ScheduleRow;
  isChosen: boolean;
  onPress: () => void;
}

function Timing({ timing, isChosen, onPress }: TimingProps) {
  const { t } = useTranslation();
  const { work_timing_name, sign_in_start_time, sign_in_end_time } = timing;

  return (
    <Press
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.timing, isChosen && styles.chosen]}
    >
      <Text numberOfLines={1} style={styles.name}>
        {work_timing_name}
      </Text>
      <Text style={styles.window}>
        {`${t('sign-in starting in')}  ${timeText(sign_in_start_time)}  ~  ${timeText(sign_in_end_time)}`}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  timings: { gap: 10 },
  timing: {
    gap: 2,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: colors.track,
  },
  chosen: { borderColor: colors.accent, backgroundColor: '#F7F8FA' },
  name: { ...typeface('medium', 15, colors.dark), textAlign: textStart },
  window: { ...typeface('regular', 12, colors.muted), textAlign: textStart },
});

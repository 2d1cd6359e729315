import { StyleSheet, View } from 'react-native';
import type { PickerSettings } from '@/components/dates/DateTimeDialog';
import { Glyph } from '@/components/looks/Glyph';
import { colors } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { daysAround, type Picked, type PickedMoment } from '../corrections/moments';
import { WorkTime } from '../corrections/WorkTime';

interface MomentInputProps {
  /** Translation key. */
  label: string;
  around: string;
  value: PickedMoment;
  /** What the picker for the time has to know. */
  hours: PickerSettings;
  /** Called with the part that was picked. */
  onPick: (part: Picked) => void;
}

/** A day around the one that is corrected, and a time on it. */
export function MomentInput({ label, around, value, hours, onPick }: MomentInputProps) {
  return (
    <View style={styles.row}>
      <View style={styles.share}>
        <SelectModal
          label="date"
          data={daysAround(around)}
          optionLabel="label"
          optionVal="value"
          placeholder="select date"
          iconRight={<Glyph name="calendar" size={18} color={colors.muted} />}
          hideArrow
          value={value.day}
          onChange={(day) => day && onPick({ day })}
        />
      </View>
      <View style={styles.share}>
        <WorkTime label={label} value={value.time} {...hours} onChange={(time) => onPick({ time })} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  // On the narrowest phones the day and the time stand below each other.
  share: { flexGrow: 1, flexShrink: 1, flexBasis: 125 },
});

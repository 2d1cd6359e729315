/*
 * Draws the fields of one alternative timing for a shift. It holds no state: the values come in
 * with row, and each field hands what it alters to change, so the owner has to pass the altered
 * row back in. Two parts depend on a check box: the timings of the halves appear once half days
 * are allowed, and the places once the default location settings are switched off.
 */
import { StyleSheet, View } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { DeleteIcon } from '@/components/icons/actions';
import { colors } from '@/components/looks/styles';
import { IconButton } from '@/components/press/IconButton';
import { RecordSelect } from '@/components/select/RecordSelect';
import { PlaceFields } from './PlaceFields';
import type { ShiftAlternative } from './shiftForm';
import { WeightSelect } from './WeightSelect';
import type { ShiftOptions } from './WorkingDay';

interface AlternativeShiftProps extends ShiftOptions {
  /** For screen readers: the fields are called as those of the shift. */
  title: string;
  row: ShiftAlternative;
  /**
   * Gets just the fields that differ, so values that belong together have to come in one call.
   */
  change: (changes: Partial<ShiftAlternative>) => void;
  remove: () => void;
}

/** A timing that may be worked instead of the shift's own. */
export function AlternativeShift({ title, row, change, remove, ...options }: AlternativeShiftProps) {
  const { workTimings, costCenters, locations, isChecked } = options;
  // Spread into the selects for the whole day and for both halves, so that they offer the same
  // timings.
  const timing = { data: workTimings, placeholder: 'select work timing', searchable: true };

  // A missing timing is marked as wrong only once isChecked is set, so a fresh row doesn't start
  // out with a fault. Pressing the half day box also clears both halves in the same change, or
  // hidden timings would stay in the row: with "4" and "5" chosen, switching it off and on again
  // leaves both empty. The location box flips nothing but its own flag, so places already in the
  // row remain there.
  return (
    <View role="group" aria-label={title} style={styles.box}>
      <View style={styles.first}>
        <View style={styles.timing}>
          <RecordSelect
            {...timing}
            label="work timings"
            isWrong={isChecked && !row.work_timing_id}
            value={row.work_timing_id}
            onChange={(id) => change({ work_timing_id: id })}
          />
        </View>
        <IconButton icon={<DeleteIcon color={colors.danger} />} label="delete" onPress={remove} />
      </View>
      <WeightSelect value={row.weight} onChange={(weight) => change({ weight })} />
      <FormCheckBox
        title="Allow half day"
        value={row.allow_half_day}
        onPress={() =>
          change({
            allow_half_day: !row.allow_half_day,
            first_half_work_timing_id: null,
            second_half_work_timing_id: null,
          })
        }
      />
      {row.allow_half_day && (
        <>
          <RecordSelect
            {...timing}
            label="first half work timing"
            value={row.first_half_work_timing_id}
            onChange={(id) => change({ first_half_work_timing_id: id })}
          />
          <RecordSelect
            {...timing}
            label="second half work timing"
            value={row.second_half_work_timing_id}
            onChange={(id) => change({ second_half_work_timing_id: id })}
          />
        </>
      )}
      <RecordSelect
        label="cost center"
        placeholder="select cost center"
        data={costCenters}
        value={row.cost_center_id}
        onChange={(id) => change({ cost_center_id: id })}
      />
      <FormCheckBox
        title="apply default location settings"
        value={row.applyDefaultLocationSettings}
        onPress={() => change({ applyDefaultLocationSettings: !row.applyDefaultLocationSettings })}
      />
      {!row.applyDefaultLocationSettings && (
        <PlaceFields places={row} change={change} locations={locations} isChecked={isChecked} />
      )}
    </View>
  );
}

/**
 * Aligning to the end sets the delete button level with the bottom of the select and not with its
 * label, and the timing takes the remaining width.
 */
const styles = StyleSheet.create({
  box: {
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.accent,
    borderRadius: 10,
  },
  first: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  timing: { flex: 1 },
});

import { TextField } from '@/components/form/TextField';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { textKey } from '@/foundation/i18n';
import { isHalf } from '../leaveKinds';
import { DayStatus } from './DayStatus';
import type { NewRecord } from './useNewRecord';

/** By which working hours the day counts, and how much. */
export function TimingCard({ record }: { record: NewRecord }) {
  const { form, dispatch, options, timings, normalTimings, halfTimings, errors, isSaving } = record;

  const timing = {
    placeholder: form.date ? textKey('select work timing') : textKey('select date first'),
    loading: timings.loading,
    disabled: isSaving || !form.date,
  };

  return (
    <Card>
      {form.treat_as_normal && <DayStatus record={record} />}
      <RecordSelect
        {...timing}
        label="normal work timing"
        data={normalTimings}
        value={form.work_timing_id}
        onChange={(id) => dispatch({ type: 'CHANGE_NORMAL_WORK_TIMING', item: { id } })}
        error={errors.work_timing_id}
      />
      {form.treat_as_normal && isHalf(form.day_type) && (
        <>
          <RecordSelect
            {...timing}
            label="first half work timing"
            data={halfTimings}
            value={form.first_half_work_timing_id}
            onChange={(id) =>
              dispatch({ type: 'CHANGE_FIRST_HALF_WORK_TIMING', firstHalfWorkTiming: { id } })
            }
            error={errors.first_half_work_timing_id}
          />
          <RecordSelect
            {...timing}
            label="second half work timing"
            data={halfTimings}
            value={form.second_half_work_timing_id}
            onChange={(id) =>
              dispatch({ type: 'CHANGE_SECOND_HALF_WORK_TIMING', secondHalfWorkTiming: { id } })
            }
            error={errors.second_half_work_timing_id}
          />
        </>
      )}
      {form.treat_as_normal && (
        <TextField
          label="weight"
          placeholder="Enter weight"
          keyboardType="decimal-pad"
          editable={!isSaving}
          value={form.weight}
          onChangeText={(value) => dispatch({ type: 'CHANGE', name: 'weight', value })}
          error={errors.weight}
        />
      )}
      {record.allowCostCenter && (
        <RecordSelect
          label="cost center"
          placeholder="select cost center"
          data={options.answer?.cost_centers?.data}
          searchable
          loading={options.loading}
          disabled={isSaving}
          value={form.costCenter}
          onChange={(value) => dispatch({ type: 'CHANGE', name: 'costCenter', value })}
          error={errors.costCenter}
        />
      )}
    </Card>
  );
}

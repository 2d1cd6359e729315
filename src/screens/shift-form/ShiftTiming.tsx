/*
 * Shows the selects for the timing, its two halves and the cost center, with a check box that
 * depends on the kind of hours. The menus come from `options`, the values and errors from the form
 * above, and each choice goes back through `change` as a partial form. On fixed hours the timing
 * can't be chosen before the day; on flexible hours the template can.
 */
import { FetchAgain } from '@/components/answers/FetchAgain';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { Card } from '@/components/looks/Card';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { textKey } from '@/foundation/i18n';
import type { ShiftSection } from './ShiftSection';
import { hasHalves } from './shiftForm';
import type { useShiftOptions } from './useShiftOptions';

interface ShiftTimingProps extends ShiftSection {
  /**
   * Null as long as no date is chosen. On fixed hours the placeholders then ask for the date.
   */
  day: string | null;
  options: ReturnType<typeof useShiftOptions>;
  costCenters: readonly ({ id: string | null; name: string | null } | null)[] | null | undefined;
}

/**
 * `field` is the key in the form, in the errors and for React at once, so it has to be a name of
 * ShiftForm. `as const` keeps the literal names that `form[field]` needs to type-check.
 */
const halves = [
  { field: 'first_half_work_timing_id', label: textKey('first half work timing') },
  { field: 'second_half_work_timing_id', label: textKey('second half work timing') },
] as const;

/** When the shift is worked: by a timing, or on flexible hours by the template of a day. */
export function ShiftTiming({ form, change, isFlex, errors, day, options, costCenters }: ShiftTimingProps) {
  // Without this setting the select for the cost center isn't rendered, and a `cost_center_id`
  // that the form already has stays as it is.
  const { allowCostCenter } = useAllowCostCenter();
  const { asked, timings, halfWorkTimingsMenu } = options;
  // The handler of this select needs the whole timing, not just its id: choosing timing '5' of
  // weight 2 sets both the id and the weight of the form in one change. An empty choice is
  // ignored.
  const named = { optionLabel: 'name', optionVal: 'id' } as const;

  // Unticking half days sends nothing but the flag: the two selects disappear, while the chosen
  // halves stay in the form.
  return (
    <Card>
      <FetchAgain of={asked} />
      <SelectModal
        {...named}
        label={isFlex ? 'work day template' : 'normal work timing'}
        data={timings}
        searchable
        onChangeReturnOptionObject
        placeholder={isFlex || day ? 'select work timing' : 'select date'}
        disabled={!isFlex && !day}
        loading={asked.loading}
        error={errors.normal_work_timing_id}
        value={form.normal_work_timing_id}
        onChange={(timing) => timing && change({ normal_work_timing_id: timing.id, weight: timing.weight })}
      />
      {isFlex ? (
        <FormCheckBox
          title="link with previous shifts"
          value={form.linkWithPreviousShifts}
          onPress={() => change({ linkWithPreviousShifts: !form.linkWithPreviousShifts })}
        />
      ) : (
        <FormCheckBox
          title="allow half day"
          value={form.allow_half_day}
          onPress={() => change({ allow_half_day: !form.allow_half_day })}
        />
      )}
      {hasHalves(form) &&
        halves.map(({ field, label }) => (
          <RecordSelect
            key={field}
            label={label}
            data={halfWorkTimingsMenu}
            placeholder={day ? 'select work timing' : 'select date'}
            disabled={!day}
            error={errors[field]}
            value={form[field]}
            onChange={(id) => change({ [field]: id })}
          />
        ))}
      {allowCostCenter && (
        <RecordSelect
          label="cost center"
          data={costCenters}
          placeholder="select cost center"
          value={form.cost_center_id}
          onChange={(id) => change({ cost_center_id: id })}
          onClear={() => change({ cost_center_id: null })}
        />
      )}
    </Card>
  );
}

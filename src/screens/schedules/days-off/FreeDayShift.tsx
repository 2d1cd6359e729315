import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { TextField } from '@/components/form/TextField';
import { RadioTabs } from '@/components/press/RadioTabs';
import { SelectModal } from '@/components/select/SelectModal';
import { numberFault } from '@/foundation/amounts';
import { textKey } from '@/foundation/i18n';
import type { WorkOnFreeDay } from './dayOffWork';

export type Menu = readonly ({ id: string | null; name: string | null } | null)[] | null | undefined;

export interface FreeDayShiftProps {
  work: WorkOnFreeDay;
  change: (changes: Partial<WorkOnFreeDay>) => void;
  /** Work timings, or the templates of days on flexible hours. */
  timings: Menu;
  halfTimings: Menu;
  workdayType?: 'fixed' | 'flexible';
  /** What is wrong, by field. */
  errors?: Partial<Record<keyof WorkOnFreeDay, string>>;
  /** Marks what can't be read. */
  isChecked?: boolean;
}

const dayTypes = [
  { label: textKey('normal work day'), value: true },
  { label: textKey('exeptional shift'), value: false },
];

const halves = [
  { field: 'first_half_work_timing_id', label: textKey('first half work timing') },
  { field: 'second_half_work_timing_id', label: textKey('second half work timing') },
] as const;

/** What is worked on a day off or a holiday, and how much it counts. */
export function FreeDayShift({
  work,
  change,
  workdayType = 'fixed',
  errors = {},
  isChecked = false,
  ...offered
}: FreeDayShiftProps) {
  const isFlexible = workdayType === 'flexible';
  const named = { optionLabel: 'name', optionVal: 'id' } as const;
  const hasHalves = work.treat_as_normal && !isFlexible;

  return (
    <>
      <Labelled label="day type">
        <RadioTabs
          label="day type"
          options={dayTypes}
          value={work.treat_as_normal}
          onChange={(treat_as_normal) => change({ treat_as_normal })}
        />
      </Labelled>
      <SelectModal
        {...named}
        label={isFlexible ? 'work day template' : 'work timing'}
        placeholder={isFlexible ? 'select work day template' : 'select work timing'}
        data={offered.timings}
        error={errors.normal_work_timing_id}
        value={work.normal_work_timing_id}
        onChange={(id) => change({ normal_work_timing_id: id })}
      />
      {hasHalves && (
        <>
          <TextField
            label="weight"
            placeholder="weight"
            keyboardType="decimal-pad"
            value={work.weight}
            onChangeText={(weight) => change({ weight })}
            error={errors.weight ?? (isChecked ? numberFault(work.weight) : undefined)}
          />
          <FormCheckBox
            title="allow employees to request half-days"
            value={work.allow_half_days}
            onPress={() => change({ allow_half_days: !work.allow_half_days })}
          />
        </>
      )}
      {hasHalves &&
        work.allow_half_days &&
        halves.map(({ field, label }) => (
          <SelectModal
            {...named}
            key={field}
            label={label}
            placeholder="select work timing"
            data={offered.halfTimings}
            error={errors[field]}
            value={work[field]}
            onChange={(id) => change({ [field]: id })}
          />
        ))}
    </>
  );
}

import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { useAllowCostCenter } from '../../../components/companySettings';
import { FormCheckBox } from '../../../components/FormCheckBox';
import { Labelled } from '../../../components/Labelled';
import type { Workplace } from '../../../components/PlaceChoice';
import { RadioTabs } from '../../../components/RadioTabs';
import { SelectModal } from '../../../components/select/SelectModal';
import { sharedStyles } from '../../../components/styles';
import { TextField } from '../../../components/TextField';
import { numberFault } from '../../../foundation/amounts';
import { textKey } from '../../../foundation/i18n';
import { AlternativeWorkTimings } from '../../shift-form';
import type { WorkOnFreeDay } from './dayOffWork';
import { WorkPlaces } from './WorkPlaces';

type Menu = readonly ({ id: string | null; name: string | null } | null)[] | null | undefined;

interface WorksOnDaysOffProps {
  isAllowed: boolean;
  onAllow: (isAllowed: boolean) => void;
  work: WorkOnFreeDay;
  change: (changes: Partial<WorkOnFreeDay>) => void;
  /** Work timings, or the templates of days on flexible hours. */
  timings: Menu;
  halfTimings: Menu;
  costCenters: Menu;
  workPlaces: readonly (Workplace | null)[] | null | undefined;
  workdayType?: 'fixed' | 'flexible';
  /** Other timings may be worked instead. */
  hasAlts?: boolean;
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

/** Whether an employee may sign in on a day off, and on what terms. */
export function WorksOnDaysOff(props: WorksOnDaysOffProps) {
  const { isAllowed, onAllow, workdayType = 'fixed' } = props;
  const { t } = useTranslation();
  return (
    <>
      <Text role="heading" aria-level={2} style={sharedStyles.labelMedium}>
        {t('works on days off')}
      </Text>
      <FormCheckBox
        title={
          workdayType === 'flexible'
            ? 'allow employee to clock-in on their days off'
            : 'allow employee to sign-in on their days off'
        }
        value={isAllowed}
        onPress={() => onAllow(!isAllowed)}
      />
      {isAllowed && <Terms {...props} workdayType={workdayType} />}
    </>
  );
}

function Terms({
  work,
  change,
  workdayType,
  errors = {},
  isChecked = false,
  ...offered
}: WorksOnDaysOffProps) {
  const { t } = useTranslation();
  const { allowCostCenter } = useAllowCostCenter();
  const isFlexible = workdayType === 'flexible';
  const hasHalves = work.treat_as_normal && !isFlexible;
  const select = { optionLabel: 'name', optionVal: 'id' } as const;

  return (
    <>
      <Labelled label="day type">
        <RadioTabs
          label={t('day type')}
          options={dayTypes}
          value={work.treat_as_normal}
          onChange={(treat_as_normal) => change({ treat_as_normal })}
        />
      </Labelled>
      <SelectModal
        {...select}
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
            key={field}
            {...select}
            label={label}
            placeholder="select work timing"
            data={offered.halfTimings}
            error={errors[field]}
            value={work[field]}
            onChange={(id) => change({ [field]: id })}
          />
        ))}
      <WorkPlaces places={work} change={change} workPlaces={offered.workPlaces} workdayType={workdayType} />
      {allowCostCenter && (
        <SelectModal
          {...select}
          label="cost center"
          placeholder="select cost center"
          data={offered.costCenters}
          value={work.cost_center_id}
          onChange={(id) => change({ cost_center_id: id })}
        />
      )}
      {offered.hasAlts && (
        <AlternativeWorkTimings
          rows={work.alternativeWorkTimings}
          onChange={(alternativeWorkTimings) => change({ alternativeWorkTimings })}
          treat_as_normal={work.treat_as_normal}
          normalWorkTimingsMenu={offered.timings}
          halfWorkTimingsMenu={offered.halfTimings}
          costCentersOptions={offered.costCenters}
          assignmentOfficesList={offered.workPlaces}
          isDayOff
          isChecked={isChecked}
        />
      )}
    </>
  );
}

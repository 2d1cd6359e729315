import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { sharedStyles } from '@/components/looks/styles';
import { SelectModal } from '@/components/select/SelectModal';
import { AlternativeWorkTimings, type Workplaces } from '@/screens/places';
import { FreeDayShift, type FreeDayShiftProps, type Menu } from './FreeDayShift';
import { WorkPlaces } from './WorkPlaces';

interface WorksOnDaysOffProps extends FreeDayShiftProps {
  isAllowed: boolean;
  onAllow: (isAllowed: boolean) => void;
  costCenters: Menu;
  workPlaces: Workplaces;
  /** Other timings may be worked instead. */
  hasAlts?: boolean;
}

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

function Terms(props: WorksOnDaysOffProps) {
  const { work, change, workdayType, errors, isChecked, ...offered } = props;
  const { allowCostCenter } = useAllowCostCenter();

  return (
    <>
      <FreeDayShift {...props} />
      <WorkPlaces
        places={work}
        change={change}
        workPlaces={offered.workPlaces}
        wording={workdayType}
        errors={errors}
      />
      {allowCostCenter && (
        <SelectModal
          optionLabel="name"
          optionVal="id"
          label="cost center"
          placeholder="select cost center"
          data={offered.costCenters}
          value={work.cost_center_id}
          onChange={(id) => change({ cost_center_id: id })}
          onClear={() => change({ cost_center_id: null })}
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
          workPlaces={offered.workPlaces}
          isDayOff
          isChecked={isChecked}
        />
      )}
    </>
  );
}

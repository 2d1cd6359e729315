import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';
import { useAllowCostCenter } from '@/components/hooks/companySettings';
import { sharedStyles } from '@/components/looks/styles';
import { RecordSelect } from '@/components/select/RecordSelect';
import { AlternativeWorkTimings } from '@/screens/places';
import { FreeDayShift, WorkPlaces, type WorksOnDaysOff } from '@/screens/schedules';
import { shownOf } from '../employeeForm';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';
import { faultsWithin } from '../validation';
import { ExceptionalShift } from './ExceptionalShift';

/** What work on free days is chosen from. */
export type OfferedWork = Pick<
  ComponentProps<typeof WorksOnDaysOff>,
  'timings' | 'halfTimings' | 'costCenters' | 'workPlaces' | 'workdayType' | 'hasAlts' | 'isChecked'
>;

interface WorkOnHolidaysProps {
  employee: EmployeeForm;
  offered: OfferedWork;
}

/** Whether an employee may sign in on holidays, and on what terms: those of days off, or others. */
export function WorkOnHolidays({ employee, offered }: WorkOnHolidaysProps) {
  const { t } = useTranslation();
  const { form } = employee;
  const { isFlexible, worksOnDaysOff, hasHolidayTerms } = shownOf(form);

  return (
    <>
      <Text role="heading" aria-level={2} style={sharedStyles.labelMedium}>
        {t('Work on holidays')}
      </Text>
      <Tick
        {...employee}
        field="allow_work_on_holiday"
        title={
          isFlexible
            ? t('allow employee to clock in on their holidays')
            : t('allow employee to sign in on their holidays')
        }
      />
      {form.allow_work_on_holiday && worksOnDaysOff && (
        <Tick {...employee} field="same_config" title="use the same configuration as day off" />
      )}
      {hasHolidayTerms && <Terms employee={employee} offered={offered} />}
    </>
  );
}

function Terms({ employee, offered }: WorkOnHolidaysProps) {
  const { allowCostCenter } = useAllowCostCenter();
  const work = employee.form.holidayWork;
  const errors = faultsWithin('holidayWork', employee.errors);
  const change = (changes: Partial<typeof work>) => employee.changeIn('holidayWork', changes);

  return (
    <>
      {allowCostCenter && (
        <RecordSelect
          placeholder="select cost center"
          searchable
          data={offered.costCenters}
          value={work.cost_center_id}
          onChange={(cost_center_id) => change({ cost_center_id })}
          onClear={() => change({ cost_center_id: null })}
        />
      )}
      <WorkPlaces
        places={work}
        change={change}
        workPlaces={offered.workPlaces}
        wording={offered.workdayType}
        errors={errors}
      />
      <FreeDayShift {...offered} work={work} change={change} errors={errors} />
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
          isChecked={offered.isChecked}
        />
      )}
      {!work.treat_as_normal && <ExceptionalShift {...employee} part="holidayWork" hasRequests />}
    </>
  );
}

/*
 * Gathers what a shift worker needs: group, team and joining date, then check-ins, work on days
 * off and work on holidays. Flexible hours drive most of the differences: they drop the first day
 * of the week and the multiple check-ins, and take their timings from the form's options rather
 * than from a query. What can be offered for extra work is collected once and shared by the
 * sections for days off and holidays.
 */
import { workScheduleOptions } from '@/api/documents/schedules';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { DatePicker } from '@/components/dates/DatePicker';
import { RecordSelect } from '@/components/select/RecordSelect';
import { SelectModal } from '@/components/select/SelectModal';
import { WeekDays } from '@/foundation/constants';
import { WorksOnDaysOff } from '@/screens/schedules';
import { shownOf } from '../employeeForm';
import { workGroups, workTeams } from '../options';
import type { EmployeeForm } from '../useEmployeeForm';
import { faultsWithin } from '../validation';
import { CheckInSettings } from './CheckInSettings';
import { ExceptionalShift } from './ExceptionalShift';
import { MultipleCheckIn } from './MultipleCheckIn';
import { type OfferedWork, WorkOnHolidays } from './WorkOnHolidays';

/** The group and team in which an employee works by shifts, and what counts around the shifts. */
export function Shifts(employee: EmployeeForm) {
  // A team and its start date can be cleared to null, whereas the group offers no clearing. The
  // first day is looked up in WeekDays before it is shown, so a stored value that isn't among them
  // reaches the picker as undefined.
  const { form, change, changeIn, errors, options, isLoading } = employee;
  // These decide the sections below. The inputs for an exceptional shift need worksOnDaysOff and a
  // treat_as_normal that is off, and their requests are left out on flexible hours.
  const { isFlexible, hasCheckIns, worksOnDaysOff } = shownOf(form);
  // Flexible hours pass null in place of the variables, since their timings come from the options;
  // the hook itself still has to run on each render.
  const timings = useAnswer(workScheduleOptions, isFlexible ? null : { isOffice: false }, { keeps: true });
  const select = { searchable: true, loading: isLoading };
  // Spread into WorksOnDaysOff and handed whole to WorkOnHolidays, so both offer the same timings,
  // cost centers and places. On flexible hours timings is the template menu and hasAlts is false;
  // otherwise it is the queried normal timings, undefined until they arrive.
  const offered: OfferedWork = {
    timings: isFlexible ? options?.flex_Work_Day_Template_Menu : timings.answer?.normal_work_timings,
    halfTimings: timings.answer?.half_work_timings,
    costCenters: options?.cost_centers?.data,
    workPlaces: options?.workPlaces?.data,
    workdayType: form.workdayType,
    hasAlts: !isFlexible,
    isChecked: employee.isTried,
  };

  return (
    <>
      <RecordSelect
        {...select}
        label="work group"
        placeholder="select group"
        data={workGroups(form, options)}
        value={form.workGroupId}
        onChange={(workGroupId) => change({ workGroupId })}
        error={errors.workGroupId}
      />
      <RecordSelect
        {...select}
        label="work team"
        placeholder="select team"
        data={workTeams(form, options)}
        value={form.workTeamId}
        onChange={(workTeamId) => change({ workTeamId })}
        onClear={() => change({ workTeamId: null })}
      />
      <DatePicker
        label="join team from"
        placeholder="select date"
        value={form.workTeamStartDate}
        onChange={(workTeamStartDate) => change({ workTeamStartDate })}
        onClear={() => change({ workTeamStartDate: null })}
      />
      {!isFlexible && (
        <>
          <SelectModal
            label="first day of the week"
            searchable
            data={WeekDays}
            optionLabel="label"
            optionVal="value"
            skipLocalization={false}
            value={WeekDays.find(({ value }) => value === form.first_day_of_the_week)?.value}
            onChange={(first_day_of_the_week) => change({ first_day_of_the_week })}
            error={errors.first_day_of_the_week}
          />
          <MultipleCheckIn {...employee} />
        </>
      )}
      {hasCheckIns && <CheckInSettings {...employee} />}
      <FetchAgain of={timings} />
      <WorksOnDaysOff
        {...offered}
        isAllowed={form.allow_work_on_day_off}
        onAllow={(allow_work_on_day_off) => change({ allow_work_on_day_off })}
        work={form.dayOffWork}
        change={(changes) => changeIn('dayOffWork', changes)}
        errors={faultsWithin('dayOffWork', errors)}
      />
      {worksOnDaysOff && !form.dayOffWork.treat_as_normal && (
        <ExceptionalShift {...employee} part="dayOffWork" hasRequests={!isFlexible} />
      )}
      <WorkOnHolidays employee={employee} offered={offered} />
    </>
  );
}

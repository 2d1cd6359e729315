import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { SelectModal } from '@/components/select/SelectModal';
import { shownOf } from '../employeeForm';
import { NumberField } from '../NumberField';
import { homeDays } from '../options';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';

/** Whether, when and how often the new employee may work from home. */
export const WorkRemotelySection = (employee: EmployeeForm) => (
  <>
    <SectionTitle title="work from home" />
    <Card>
      <Tick {...employee} field="can_work_home" title="Allow Employee To Work From Home" />
      {employee.form.can_work_home && <Terms {...employee} />}
    </Card>
  </>
);

function Terms(employee: EmployeeForm) {
  const { form, change, errors, options } = employee;
  const { hasShifts, hasHomeDays } = shownOf(form);

  return (
    <>
      <Tick
        {...employee}
        field="allow_work_remotely_cutoff"
        title="Employee must submit work remotely request before the start of work day"
      />
      {form.allow_work_remotely_cutoff && (
        <NumberField
          label="Employee must submit work remotely request before the start of work day by"
          placeholder="Hours"
          unit="Hours"
          value={form.work_remotely_cutoff}
          onChangeText={(work_remotely_cutoff) => change({ work_remotely_cutoff })}
          error={errors.work_remotely_cutoff}
        />
      )}
      <Tick {...employee} field="employee_can_request" title="Allow Employee To Request Work From Home" />
      {form.employee_can_request && (
        <NumberField
          label="Max. Number of requests per week"
          placeholder="Max. Number of requests per week"
          value={form.max_homeDays_per_week}
          onChangeText={(max_homeDays_per_week) => change({ max_homeDays_per_week })}
          error={errors.max_homeDays_per_week}
        />
      )}
      {!hasShifts && <Tick {...employee} field="flexible_home" title="Allow Flexible Work From Home Days" />}
      {hasHomeDays && (
        <>
          <SelectModal
            label="Default Work From Home Days"
            searchable
            isMultiple
            data={homeDays(form, options)}
            optionLabel="label"
            optionVal="value"
            skipLocalization={false}
            value={homeDays(form, options).flatMap(({ value }) =>
              form.home_days.includes(value) ? value : [],
            )}
            onChange={(home_days) => change({ home_days })}
            error={errors.home_days}
          />
          <Tick {...employee} field="can_ex_days" title="Allow Exchanging Work From Home Days" />
        </>
      )}
    </>
  );
}

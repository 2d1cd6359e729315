import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { shownOf } from '../employeeForm';
import { NumberField } from '../NumberField';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';

/** Whether a shift on flexible hours may continue the one before it. */
export const LinkedShifts = (employee: EmployeeForm) => (
  <>
    <SectionTitle title="shift linking" />
    <Card>
      <Tick {...employee} field="allow_linked_shifts" title="Allow Link with previous shift" />
      {employee.form.allow_linked_shifts && (
        <Tick {...employee} field="set_time_limit" title="set time limit" />
      )}
      {shownOf(employee.form).hasTimeLimit && (
        <NumberField
          label="set time limit"
          placeholder="set time limit"
          unit="minutes"
          value={employee.form.time_limit}
          onChangeText={(time_limit) => employee.change({ time_limit })}
          error={employee.errors.time_limit}
        />
      )}
    </Card>
  </>
);

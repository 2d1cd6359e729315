/*
 * Shows the payment intervals open to this employee as radio tabs and writes the chosen one to the
 * form.
 */
import { Labelled } from '@/components/form/Labelled';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { RadioTabs } from '@/components/press/RadioTabs';
import { paymentIntervals } from '../options';
import type { EmployeeForm } from '../useEmployeeForm';

/** How often the new employee is paid, as far as their office lets one choose. */
export function SalaryConfigForm({ form, change, options }: EmployeeForm) {
  // The choice depends on both the form and the loaded options. Without a list the title goes too,
  // so no empty card is left; an empty list is still truthy and would keep the section.
  const intervals = paymentIntervals(form, options);
  if (!intervals) return null;

  return (
    <>
      <SectionTitle title="salary configuration" />
      <Card>
        <Labelled label="payment interval">
          <RadioTabs
            label="payment interval"
            options={intervals}
            value={form.payment_interval}
            onChange={(payment_interval) => change({ payment_interval })}
          />
        </Labelled>
      </Card>
    </>
  );
}

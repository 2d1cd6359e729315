/*
 * Lets the form either take its check-in settings from the sign-in ones or spell them out: facial
 * recognition and the allowed places. The first tick decides which, and the detailed inputs are
 * there only while it is off. The distance in metres stands outside that condition and is asked
 * for either way.
 */
import { Labelled } from '@/components/form/Labelled';
import { WorkPlaces } from '@/screens/schedules';
import { NumberField } from '../NumberField';
import { Tick } from '../Tick';
import type { EmployeeForm } from '../useEmployeeForm';
import { faultsWithin } from '../validation';

/** Where an employee checks in during a shift, and whether the face is compared. */
export function CheckInSettings(employee: EmployeeForm) {
  // Ticks get the whole employee and a field name, while places are patched in their own slice
  // through changeIn. Hiding the details resets nothing here. WorkPlaces gets only the errors
  // under checkInPlaces, picked out by faultsWithin.
  const { form, change, changeIn, errors, options } = employee;
  return (
    <>
      <Tick
        {...employee}
        field="check_in_settings_as_work_timing_sign_in_settings"
        title="Set Check-in and out settings according to the work timing sign-in/out settings"
      />
      {!form.check_in_settings_as_work_timing_sign_in_settings && (
        <>
          <Labelled label="facial recognition settings">
            <Tick
              {...employee}
              field="reuiqre_facial_recognition"
              title="Require facial recognition when checking in/out"
            />
          </Labelled>
          <WorkPlaces
            wording="checkIns"
            places={form.checkInPlaces}
            change={(changes) => changeIn('checkInPlaces', changes)}
            workPlaces={options?.workPlaces?.data}
            errors={faultsWithin('checkInPlaces', errors)}
          />
        </>
      )}
      <NumberField
        label="Show work places surrounding the employee within"
        placeholder="meters"
        value={form.metres}
        onChangeText={(metres) => change({ metres })}
        error={errors.metres}
      />
    </>
  );
}

/*
 * Puts the compensation inputs for a shift on a day off or holiday together with the requests
 * allowed on it. Both work on the slice of the form named by part.
 */
import { FormCheckBox } from '@/components/form/FormCheckBox';
import { Labelled } from '@/components/form/Labelled';
import { textKey } from '@/foundation/i18n';
import type { EmployeeForm } from '../useEmployeeForm';
import { Compensation } from './Compensation';

/**
 * The field names are literal keys of the slice, so one handler can flip either of them by a
 * computed key.
 */
const requests = [
  { field: 'allow_permission', title: textKey('permissions') },
  { field: 'allow_overtime', title: textKey('overtime') },
] as const;

/**
 * The caller decides whether requests are offered at all; compensation is shown regardless.
 */
interface ExceptionalShiftProps extends EmployeeForm {
  part: 'dayOffWork' | 'holidayWork';
  hasRequests: boolean;
}

/** What an employee gets for a shift on a day off or a holiday, and may ask for on it. */
export function ExceptionalShift({ part, hasRequests, ...employee }: ExceptionalShiftProps) {
  const work = employee.form[part];
  return (
    <>
      <Compensation {...employee} part={part} />
      {hasRequests && (
        <Labelled label="requests">
          {requests.map(({ field, title }) => (
            <FormCheckBox
              key={field}
              title={title}
              value={work[field]}
              onPress={() => employee.changeIn(part, { [field]: !work[field] })}
            />
          ))}
        </Labelled>
      )}
    </>
  );
}

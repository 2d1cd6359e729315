import { Labelled } from '@/components/form/Labelled';
import { useCompanyAttType } from '@/components/hooks/companySettings';
import { Card } from '@/components/looks/Card';
import { SectionTitle } from '@/components/looks/SectionTitle';
import { RadioTabs } from '@/components/press/RadioTabs';
import { RecordSelect } from '@/components/select/RecordSelect';
import { attendanceTypes } from '@/foundation/constants';
import { textKey } from '@/foundation/i18n';
import { shownOf } from '../employeeForm';
import type { EmployeeForm } from '../useEmployeeForm';
import { Shifts } from './Shifts';

const fixed = { value: 'fixed', label: textKey('Fixed Work Timings') } as const;
const flexible = { value: 'flexible', label: textKey('Flex Work Hours') } as const;

const schedules = [
  { value: attendanceTypes.OFFICE_BASED, label: textKey('Office Based Hours') },
  { value: attendanceTypes.SHIFT_BASED, label: textKey('shift based work schedule') },
];

/** When the new employee works: at the hours of an office, by shifts, or on flexible hours. */
export function WorkScheduleSection(employee: EmployeeForm) {
  const { form, change, errors, options, isLoading } = employee;
  const { hasFixed, hasFlex } = useCompanyAttType();
  const { isFlexible, hasShifts } = shownOf(form);

  return (
    <>
      <SectionTitle title="work schedule" />
      <Card>
        <Labelled label="Work Day Type">
          <RadioTabs
            label="Work Day Type"
            options={[hasFixed && fixed, hasFlex && flexible].filter((type) => type !== false)}
            value={form.workdayType}
            onChange={(workdayType) => change({ workdayType })}
          />
        </Labelled>
        {!isFlexible && (
          <Labelled label="Employee Work Schedule">
            <RadioTabs
              label="Employee Work Schedule"
              options={schedules}
              value={form.attendanceType}
              onChange={(attendanceType) => change({ attendanceType })}
            />
          </Labelled>
        )}
        {hasShifts ? (
          <Shifts {...employee} />
        ) : (
          <RecordSelect
            label="attendance profile"
            placeholder="select profile"
            searchable
            loading={isLoading}
            data={options?.company_attendance_profiles?.data}
            value={form.att_profile_id}
            onChange={(att_profile_id) => change({ att_profile_id })}
            error={errors.att_profile_id}
          />
        )}
      </Card>
    </>
  );
}

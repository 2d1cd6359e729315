import { type ComponentProps, useEffect } from 'react';
import { FlowPrompts, useClockIn, useClockOut } from '@/screens/attendance';
import { RosterEmployeeCardSignInDetails } from './RosterEmployeeCardSignInDetails';
import { nextAction, type RoasterView } from './shiftLine';
import { employeeOn, type RosterWork } from './useRosterWork';

type Details = ComponentProps<typeof RosterEmployeeCardSignInDetails>;

interface FlexLineProps extends Omit<Details, 'isFlex' | 'handleSignInOut' | 'loading'> {
  employee: RoasterView;
  work: Pick<RosterWork, 'refetchQueries' | 'tellUnseen' | 'countClocking'>;
}

/** A work-day template on the roster. It clocks in and out by itself: the others needn't wait for it. */
export function FlexLine({ employee, work, ...line }: FlexLineProps) {
  const { refetchQueries, tellUnseen, countClocking } = work;
  const clockIn = useClockIn({ refetchQueries });
  const clockOut = useClockOut({ refetchQueries });
  const { detail } = line;
  const user_id = employee.employee_id;
  const isClocking = clockIn.loading !== false || clockOut.loading !== false;

  useEffect(() => {
    if (!isClocking) return;
    countClocking((count) => count + 1);
    return () => countClocking((count) => count - 1);
  }, [isClocking, countClocking]);

  const handleClockIn = () =>
    tellUnseen(
      'IN',
      employee,
      clockIn.startClockInProcess({
        variables: {
          user_id,
          work_template_id: detail.actual_work_timing_id,
          applicable_type_config_id: detail.applicable_type_config_id,
          applicable_type_configuration: detail.applicable_type_configuration,
          date: detail.actual_date,
        },
        whose: employeeOn(employee),
      }),
    );
  const handleClockOut = () =>
    tellUnseen(
      'OUT',
      employee,
      clockOut.startClockOutProcess({
        variables: { user_id, clock_in_id: detail.sign_in_id },
        needsInfo: true,
        whose: employeeOn(employee),
        day: detail.actual_date,
      }),
    );

  return (
    <>
      <RosterEmployeeCardSignInDetails
        {...line}
        isFlex
        loading={isClocking}
        handleSignInOut={() => void (nextAction(detail) === 'in' ? handleClockIn() : handleClockOut())}
      />
      <FlowPrompts flow={clockIn} />
      <FlowPrompts flow={clockOut} />
    </>
  );
}

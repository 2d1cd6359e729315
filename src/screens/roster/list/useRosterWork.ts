import { useBreakIn, useBreakOut, useSignIn, useSignOut } from '@/screens/attendance';
import type { RoasterView, ShiftLine } from './shiftLine';

const signInKey = ({ employee_id }: RoasterView, line: ShiftLine) =>
  [employee_id, line.applicable_type_config_id, line.actual_date, line.actual_work_timing_id].join('');

/** Signs the employees of the roster in and out, and into and out of their breaks. */
export function useRosterWork(refetchQueries: () => unknown) {
  const signIn = useSignIn({ refetchQueries });
  const signOut = useSignOut({ refetchQueries });
  const breakIn = useBreakIn({ refetchQueries });
  const breakOut = useBreakOut({ refetchQueries });
  const working = [signIn, signOut, breakIn, breakOut].map(({ loading }) => loading);

  return {
    signIn,
    signOut,
    refetchQueries,
    /** Somebody is being recorded: one at a time. */
    isBusy: working.some((key) => key !== false),
    isSigning: (employee: RoasterView, line: ShiftLine) =>
      signIn.loading === signInKey(employee, line) ||
      (signOut.loading !== false && signOut.loading === line.sign_in_id),
    isOnWayToBreak: ({ employee_id }: RoasterView) =>
      breakIn.loading === employee_id || breakOut.loading === employee_id,

    startSignInProcess: (employee: RoasterView, line: ShiftLine) =>
      signIn.applySignIn({
        variables: {
          userId: employee.employee_id,
          applicableTypeConfigId: line.applicable_type_config_id,
          applicableTypeConfiguration: line.applicable_type_configuration,
          workTimingId: line.actual_work_timing_id,
          date: line.actual_date,
        },
        loadingKey: signInKey(employee, line),
        whose: employee.name,
      }),

    startSignOutProcess: ({ employee_id, name }: RoasterView, { sign_in_id }: ShiftLine) =>
      signOut.applySignOut({
        variables: { userId: employee_id, skip_early_sign_out_validation: 0, sign_in_id },
        loadingKey: sign_in_id ?? true,
        whose: name,
      }),

    handleBreakInOut({ employee_id, name, onBreak }: RoasterView) {
      const start = onBreak ? breakOut.breakOut : breakIn.breakIn;
      return start({ user_id: employee_id }, employee_id ?? true, name);
    },
  };
}

export type RosterWork = ReturnType<typeof useRosterWork>;

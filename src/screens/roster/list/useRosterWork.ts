import { useState } from 'react';
import {
  type Employee,
  greet,
  type Outcome,
  type RecordedStep,
  useBreakIn,
  useBreakOut,
  useSignIn,
  useSignOut,
} from '@/screens/attendance';
import { isAnswered } from './heldRoster';
import type { RoasterView, ShiftLine } from './shiftLine';

const signInKey = ({ employee_id }: RoasterView, line: ShiftLine) =>
  [employee_id, line.applicable_type_config_id, line.actual_date, line.actual_work_timing_id].join('');

export const employeeOn = ({ employee_id, name }: RoasterView): Employee => ({ id: employee_id, name });

/** Signs the employees of the roster in and out, and into and out of their breaks. */
export function useRosterWork(refetchQueries: () => unknown) {
  const signIn = useSignIn({ refetchQueries });
  const signOut = useSignOut({ refetchQueries });
  const breakIn = useBreakIn({ refetchQueries });
  const breakOut = useBreakOut({ refetchQueries });
  const working = [signIn, signOut, breakIn, breakOut].map(({ loading }) => loading);
  const isBusy = working.some((key) => key !== false);
  const [clocking, countClocking] = useState(0);
  const [unseen, setUnseen] = useState<ReadonlyMap<string | null, number>>(new Map());

  /** The card tells what was recorded, unless the list could not be fetched again. */
  async function tellUnseen(step: RecordedStep, employee: RoasterView, work: Promise<Outcome>) {
    if ((await work) !== 'recorded' || isAnswered()) return;
    setUnseen((before) => new Map(before).set(employee.employee_id, Date.now()));
    greet(step, employee.name);
  }

  return {
    signIn,
    signOut,
    refetchQueries,
    tellUnseen,
    /** Somebody is being recorded: one at a time. */
    isBusy,
    /** The same, or a line clocks somebody in or out by itself; such lines are counted. */
    isRecording: isBusy || clocking > 0,
    countClocking,
    /** The card still offers what has been done; `since` is when the service told of the employee. */
    isOutdated: ({ employee_id }: RoasterView, since: number) => (unseen.get(employee_id) ?? 0) > since,
    isSigning: (employee: RoasterView, line: ShiftLine) =>
      signIn.loading === signInKey(employee, line) ||
      (signOut.loading !== false && signOut.loading === line.sign_in_id),
    isOnWayToBreak: ({ employee_id }: RoasterView) =>
      breakIn.loading === employee_id || breakOut.loading === employee_id,

    startSignInProcess(employee: RoasterView, line: ShiftLine) {
      const work = signIn.applySignIn({
        variables: {
          userId: employee.employee_id,
          applicableTypeConfigId: line.applicable_type_config_id,
          applicableTypeConfiguration: line.applicable_type_configuration,
          workTimingId: line.actual_work_timing_id,
          date: line.actual_date,
        },
        loadingKey: signInKey(employee, line),
        whose: employeeOn(employee),
      });
      return tellUnseen('IN', employee, work);
    },

    startSignOutProcess(employee: RoasterView, { sign_in_id }: ShiftLine) {
      const work = signOut.applySignOut({
        variables: { userId: employee.employee_id, skip_early_sign_out_validation: 0, sign_in_id },
        loadingKey: sign_in_id ?? true,
        whose: employeeOn(employee),
      });
      return tellUnseen('OUT', employee, work);
    },

    handleBreakInOut(employee: RoasterView) {
      const { employee_id: user_id, onBreak } = employee;
      const start = onBreak ? breakOut.breakOut : breakIn.breakIn;
      const work = start({ user_id }, user_id ?? true, employeeOn(employee));
      return tellUnseen(onBreak ? 'BREAK OUT' : 'BREAK IN', employee, work);
    },
  };
}

export type RosterWork = ReturnType<typeof useRosterWork>;

import { useState } from 'react';
import { Card } from '@/components/looks/Card';
import { meansToEnd } from '../flex/longWork';
import type { LoadingKey } from '../flows/flow';
import type { SignInVariables, SignOutVariables } from '../flows/inputs';
import { sameId } from '../sameId';
import { AlternativeTimings } from './AlternativeTimings';
import { ShiftFacts, ShiftHead } from './ShiftFacts';
import { SignButton } from './SignButton';
import { type ScheduleRow, type Shift, timingsOf } from './shiftCards';
import { offersNothing, situationOf } from './shiftSituation';
import { hoursRequired } from './workedTime';

type Loading = LoadingKey | false;

interface ShiftItemProps {
  shift: Shift;
  onSignIn: (variables: SignInVariables, loadingKey: string) => void;
  onSignOut: (variables: SignOutVariables, loadingKey: string) => void;
  /** The keys of the cards that are signing in and out. */
  signInLoading: Loading;
  signOutLoading: Loading;
}

/** One attempt at a time: while one button works, all others wait. */
function buttonState(working: Loading, key: string) {
  const isIdle = working === false;
  const loading = !isIdle && sameId(String(working), key);
  return { loading, disabled: !isIdle && !loading };
}

/** Which of several work timings somebody has chosen. It ends with the sign-in. */
function useChoice(timings: readonly ScheduleRow[]) {
  const [choice, choose] = useState<ScheduleRow>();
  if (choice && timings.length === 1) choose(undefined);
  // Somebody may have taken it away since.
  const chosen =
    choice && timings.find((timing) => sameId(timing.actual_work_timing_id, choice.actual_work_timing_id));
  return { chosen, choose };
}

/** A shift of the day, with the button that begins or ends it. */
export function ShiftItem({ shift, onSignIn, onSignOut, signInLoading, signOutLoading }: ShiftItemProps) {
  const timings = timingsOf(shift);
  const mustChoose = timings.length > 1;
  const { chosen, choose } = useChoice(timings);
  const timing = mustChoose ? chosen : shift;
  const button = mustChoose && !timings.every(offersNothing) ? 'sign in' : situationOf(shift).button;
  const signInKey = `${shift.applicable_type_config_id}${shift.date}${shift.actual_work_timing_id}`;
  const signOutKey = String(shift.sign_in_id);
  const working = signInLoading || signOutLoading;
  const beginning = buttonState(working, signInKey);

  async function signOut() {
    const { user_id, sign_in_id, sign_in_time, expected_work_hours } = shift;
    if (!(await meansToEnd(sign_in_time, hoursRequired(expected_work_hours)))) return;
    onSignOut({ userId: user_id, sign_in_id }, signOutKey);
  }

  const signIn = ({ actual_work_timing_id }: ScheduleRow) =>
    onSignIn(
      {
        userId: null,
        workTimingId: actual_work_timing_id,
        applicableTypeConfigId: shift.applicable_type_config_id,
        applicableTypeConfiguration: shift.applicable_type_configuration,
        date: shift.date,
      },
      signInKey,
    );

  return (
    <Card about={timing?.work_timing_name ?? null}>
      {mustChoose ? (
        <AlternativeTimings timings={timings} chosen={chosen} onChoose={choose} />
      ) : (
        <ShiftHead shift={shift} />
      )}
      <ShiftFacts shift={shift} />
      {button === 'sign in' && (
        <SignButton
          action="sign in"
          onPress={() => timing && signIn(timing)}
          loading={beginning.loading}
          disabled={beginning.disabled || !timing}
        />
      )}
      {button === 'sign out' && (
        <SignButton action="sign out" onPress={() => void signOut()} {...buttonState(working, signOutKey)} />
      )}
    </Card>
  );
}

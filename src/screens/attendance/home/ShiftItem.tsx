import { Card } from '@/components/looks/Card';
import type { LoadingKey } from '../flows/flow';
import type { SignInVariables, SignOutVariables } from '../flows/inputs';
import { sameId } from '../sameId';
import { AlternativeTimings } from './AlternativeTimings';
import { ShiftFacts } from './ShiftFacts';
import { SignButton } from './SignButton';
import type { ScheduleRow, Shift } from './shiftCards';
import { situationOf } from './shiftSituation';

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

/** A shift of the day, with the button that begins or ends it. */
export function ShiftItem({ shift, onSignIn, onSignOut, signInLoading, signOutLoading }: ShiftItemProps) {
  const { button } = situationOf(shift);
  const signInKey = `${shift.applicable_type_config_id}${shift.date}${shift.actual_work_timing_id}`;
  const signOutKey = String(shift.sign_in_id);
  const working = signInLoading || signOutLoading;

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

  if (shift.alternatives.length > 0) {
    return (
      <Card>
        <AlternativeTimings shift={shift} onSignIn={signIn} {...buttonState(working, signInKey)} />
      </Card>
    );
  }

  return (
    <Card>
      <ShiftFacts shift={shift} />
      {button === 'sign in' && (
        <SignButton action="sign in" onPress={() => signIn(shift)} {...buttonState(working, signInKey)} />
      )}
      {button === 'sign out' && (
        <SignButton
          action="sign out"
          onPress={() => onSignOut({ userId: shift.user_id, sign_in_id: shift.sign_in_id }, signOutKey)}
          {...buttonState(working, signOutKey)}
        />
      )}
    </Card>
  );
}

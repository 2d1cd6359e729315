import { colors } from '../../../components/styles';
import { localizeFns } from '../../../foundation/localize';
import { showAlert } from '../../../platform/alert';
import { checkInLocationVerfication, checkOutLocationVerfication } from '../../../state/actions';
import { useAppDispatch, useAppSelector } from '../../../state/hooks';
import { usePositionStep } from '../position';
import { RoundButton } from '../RoundButton';

/** Begins the next check-in, or the check-out while a check-in is open, by having the position checked. */
export function VisitButton({ isSignedIn, isAuthFlex }: { isSignedIn: boolean; isAuthFlex: boolean }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const isCheckedIn = useAppSelector(({ auth }) => auth.checkedIn);
  const withPosition = usePositionStep();
  const { id, checkIns } = user.checkInOutsInfo;

  const handleCheckInLocationVerfication = () =>
    withPosition((position) => {
      if (!position) return;
      const { longitude, latitude } = position.coords;
      dispatch(checkInLocationVerfication(longitude, latitude, isAuthFlex));
    });

  function handleCheckOutLocationVerfication() {
    if (!checkIns.at(-1)?.id) return showAlert(localizeFns('error'));
    return withPosition((position) => {
      if (!position) return;
      const { longitude, latitude } = position.coords;
      // No sign-out waits for this check-out.
      dispatch(checkOutLocationVerfication(longitude, latitude, null, isAuthFlex));
    });
  }

  if (isCheckedIn) {
    return (
      <RoundButton
        title="Check out"
        color={colors.leaving}
        onPress={handleCheckOutLocationVerfication}
        loading={user.isCheckInOutLocationVerficationLoading || user.isCheckOutLoading}
      />
    );
  }
  if (!isSignedIn) return null;
  return (
    <RoundButton
      title="Check In"
      onPress={handleCheckInLocationVerfication}
      loading={user.isCheckInOutLocationVerficationLoading || user.isCheckInLoading}
      disabled={!id}
    />
  );
}

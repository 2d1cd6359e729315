import { useInView } from '@/components/hooks/useInView';
import { colors } from '@/components/looks/styles';
import {
  checkInLocationVerfication,
  checkOutLocationVerfication,
  hideCheckInOutAlert,
} from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { RoundButton } from '../RoundButton';
import { usePlaceCheck } from '../usePlaceCheck';

/** Begins the next check-in, or the check-out while a check-in is open, by having the position checked. */
export function VisitButton({ isSignedIn }: { isSignedIn: boolean }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const isCheckedIn = useAppSelector(({ auth }) => auth.checkedIn);
  const checkPlace = usePlaceCheck();
  // Today's list tells whether a check-in is open, also one that was made or closed elsewhere.
  const isWaiting = user.isCheckInOutLocationVerficationLoading || user.isFetchCheckInOutsLoading;

  // Whoever goes on to something else wants no form over it.
  useInView(
    () => {},
    () => user.isCheckInOutLocationVerficationLoading && dispatch(hideCheckInOutAlert()),
  );

  /** No sign-out waits for this check-out. */
  const handleCheckOutLocationVerfication = () =>
    checkPlace((lng, lat, isAuthFlex) => checkOutLocationVerfication(lng, lat, null, isAuthFlex));

  if (isCheckedIn) {
    return (
      <RoundButton
        title="Check out"
        color={colors.leaving}
        onPress={handleCheckOutLocationVerfication}
        loading={isWaiting || user.isCheckOutLoading}
      />
    );
  }
  if (!isSignedIn) return null;
  return (
    <RoundButton
      title="Check In"
      onPress={() => checkPlace(checkInLocationVerfication)}
      loading={isWaiting || user.isCheckInLoading}
      disabled={!user.checkInOutsInfo.id}
    />
  );
}

import { useInView } from '@/components/hooks/useInView';
import { colors } from '@/components/looks/styles';
import { Settling } from '@/components/press/Settling';
import {
  checkInLocationVerfication,
  checkOutLocationVerfication,
  hideCheckInOutAlert,
} from '@/state/actions/checkIns';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { RoundButton } from '../RoundButton';
import { usePlaceCheck } from '../usePlaceCheck';
import { useWaits } from '../useWaits';

/** Begins the next check-in, or the check-out while a check-in is open, by having the position checked. */
export function VisitButton({ isSignedIn }: { isSignedIn: boolean }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const isCheckedIn = useAppSelector(({ auth }) => auth.checkedIn);
  const checkPlace = usePlaceCheck();
  // Today's list tells whether a check-in is open, also one that was made or closed elsewhere.
  const waitsForList = useWaits(user.isFetchCheckInOutsLoading);
  const isWaiting = user.isCheckInOutLocationVerficationLoading || waitsForList;

  // Whoever goes on to something else wants no form over it.
  useInView(
    () => {},
    () => user.isCheckInOutLocationVerficationLoading && dispatch(hideCheckInOutAlert()),
  );

  /** No sign-out waits for this check-out. */
  const handleCheckOutLocationVerfication = () =>
    checkPlace((lng, lat, isAuthFlex) => checkOutLocationVerfication(lng, lat, null, isAuthFlex));

  return (
    <Settling meaning={String(isCheckedIn)}>
      {isCheckedIn ? (
        <RoundButton
          title="Check out"
          color={colors.leaving}
          onPress={handleCheckOutLocationVerfication}
          loading={isWaiting || user.isCheckOutLoading}
        />
      ) : (
        isSignedIn && (
          <RoundButton
            title="Check In"
            onPress={() => checkPlace(checkInLocationVerfication)}
            loading={isWaiting || user.isCheckInLoading}
            disabled={!user.checkInOutsInfo.id}
          />
        )
      )}
    </Settling>
  );
}

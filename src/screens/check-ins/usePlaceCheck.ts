import type { StoreAction } from '@/state/actions';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isFlexible } from '@/state/profileFacts';
import { usePositionStep } from './position';

type Verification = (lng: number, lat: number, isAuthFlex: boolean) => StoreAction;

/** Has the service look which workplaces hold a fresh position; what it answers opens the next dialog. */
export function usePlaceCheck() {
  const dispatch = useAppDispatch();
  const isAuthFlex = useAppSelector(({ auth }) => isFlexible(auth.userProfile));
  const withPosition = usePositionStep();

  return (verification: Verification) =>
    withPosition((position) => {
      if (!position) return;
      const { longitude, latitude } = position.coords;
      dispatch(verification(longitude, latitude, isAuthFlex));
    });
}

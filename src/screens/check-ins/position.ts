import { useIsInView } from '@/components/hooks/useInView';
import { localizeFns } from '@/foundation/localize';
import { freshPosition, getLocationPermission, type Position } from '@/foundation/location';
import { showAlert } from '@/platform/alert';

/** One fresh position; without one the user has been told why. */
async function positionOrReason(): Promise<Position | undefined> {
  try {
    if (await getLocationPermission()) return await freshPosition();
    showAlert(localizeFns('location permission denied'));
  } catch (error) {
    showAlert(localizeFns('Error Retriving location'), error instanceof Error ? error.message : '');
  }
}

/**
 * Takes a fresh position and goes on with it, or with nothing when there is none. Whoever has left the screen or closed
 * the dialog meanwhile doesn't want to go on.
 */
export function usePositionStep() {
  const isInView = useIsInView();

  return async function withPosition(goOn: (position: Position | undefined) => unknown) {
    const position = await positionOrReason();
    if (isInView()) await goOn(position);
  };
}

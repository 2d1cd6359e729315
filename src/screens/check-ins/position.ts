import { useIsInView } from '@/components/hooks/useInView';
import { getCurrentLocation, type Position } from '@/foundation/location';

/**
 * Takes a fresh position and goes on with it, or with nothing when there is none. Whoever has left the screen or closed
 * the dialog meanwhile doesn't want to go on.
 */
export function usePositionStep() {
  const isInView = useIsInView();

  return async function withPosition(goOn: (position: Position | undefined) => unknown) {
    // Without one the user has been told why.
    const position = await getCurrentLocation().catch(() => undefined);
    if (isInView()) await goOn(position);
  };
}

import { useAppSelector } from '@/state/hooks';
import { isSharedDevice } from '@/state/profileFacts';
import { useInView } from '../hooks/useInView';
import { useLeftAlone } from '../hooks/useLeftAlone';

const PATIENCE = 60_000;

/**
 * Closes the camera of a shared device from which somebody has walked away: it would take the next in line for them. Whatever takes the
 * dialog away, such as a logout, counts as a "cancel".
 */
export function useLeftCamera(close: () => void) {
  const isShared = useAppSelector(({ auth }) => isSharedDevice(auth.userProfile));
  useLeftAlone(close, isShared ? PATIENCE : null);
  useInView(() => {}, close);
}

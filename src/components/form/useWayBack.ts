import { ChangedMeanwhile } from '@/api/sendChange';
import { useIsInView } from '../hooks/useInView';

/**
 * For a form about a record of the list below. Where somebody else has changed it meanwhile, the way leads back to the list, which
 * shows what it has become; the failure says what it was about.
 */
export function useWayBack(leave: () => unknown) {
  const isInView = useIsInView();
  return async function orBack<Answer>(send: () => Promise<Answer>) {
    try {
      return await send();
    } catch (error) {
      if (error instanceof ChangedMeanwhile && isInView()) leave();
      throw error;
    }
  };
}

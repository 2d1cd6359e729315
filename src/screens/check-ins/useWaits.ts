import { PATIENCE } from '@/api/errors';
import { useLasting } from '@/components/hooks/general';

/** Whether a button still waits for the list that tells what there is to do. It doesn't for one that hangs. */
export function useWaits(isLoading: boolean) {
  const hangs = useLasting(isLoading, PATIENCE);
  return isLoading && !hangs;
}

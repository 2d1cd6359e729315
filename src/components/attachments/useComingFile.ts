import { useId, useSyncExternalStore } from 'react';
import { isComingInto, subscribeToPreparing } from '@/platform/preparing';
import { useFormAround } from '../form/marks';
import { useIsDrawn, useLasting } from '../hooks/general';

/** For a box that takes files: the form around it, and no other, waits for what is picked `into` it. */
export function useComingFile() {
  const box = useId();
  const form = useFormAround();
  const isComing = useSyncExternalStore(subscribeToPreparing, () => isComingInto(box));
  return {
    into: { box, form },
    /** The box shows it. */
    isComing: useLasting(isComing),
    /** Whoever has left the form hears nothing of a file that comes later. */
    isDrawn: useIsDrawn(),
  };
}

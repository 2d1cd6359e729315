import { useEffectEvent, useRef } from 'react';
import { onBack } from '@/platform/back';
import { useInView } from './useInView';

/** Takes the device's Back while the screen is in view; `back` answers false where it shall lead out of the screen. */
export function useOnBack(back: () => boolean) {
  const run = useEffectEvent(back);
  const stop = useRef(() => {});
  useInView(
    () => {
      stop.current = onBack(() => run());
    },
    () => stop.current(),
  );
}

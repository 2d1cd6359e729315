import { useRef, useState } from 'react';
import { useOnReturn } from './useOnReturn';

/** The present time, anew with every second, or after so many `milliseconds`, while the screen is in view. */
export function useNow(milliseconds = 1000) {
  const [now, setNow] = useState(Date.now);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function tick() {
    const time = Date.now();
    setNow(time);
    clearTimeout(timer.current);
    // Always right after the full second, so that none is left out.
    timer.current = setTimeout(tick, milliseconds - (time % milliseconds));
  }

  // In the background the timer may have stood still.
  useOnReturn(tick, () => clearTimeout(timer.current));

  return now;
}

import { useRef, useState } from 'react';
import { useOnReturn } from './useOnReturn';

/** The present time, anew with every second while the screen is in view. */
export function useNow() {
  const [now, setNow] = useState(Date.now);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function tick() {
    const time = Date.now();
    setNow(time);
    clearTimeout(timer.current);
    // Always right after the full second, so that none is left out.
    timer.current = setTimeout(tick, 1000 - (time % 1000));
  }

  // In the background the timer may have stood still.
  useOnReturn(tick, () => clearTimeout(timer.current));

  return now;
}

import { useRef } from 'react';
import { useInView } from './useInView';

/**
 * Runs the action once the screen has been in view for so long without a change of the watched values; `null` never does.
 * On a shared device it makes room for the next in line: nobody acts under, or sees, the name of another.
 */
export function useLeftAlone(
  action: () => void,
  milliseconds: number | null,
  watched: readonly unknown[] = [],
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => clearTimeout(timer.current);

  function wait() {
    stop();
    if (milliseconds !== null) timer.current = setTimeout(action, milliseconds);
  }

  useInView(wait, stop, [milliseconds, ...watched]);
}

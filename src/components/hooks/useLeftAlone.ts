import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useInView } from './useInView';

/**
 * Runs the action once the screen has been in view for so long without a change of the watched values; `null` never does.
 * On a shared device it makes room for the next in line: nobody acts under, or sees, the name of another. The action hears by how
 * many milliseconds it comes too late.
 */
export function useLeftAlone(
  action: (late: number) => void,
  milliseconds: number | null,
  watched: readonly unknown[] = [],
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const endsAt = useRef(Number.POSITIVE_INFINITY);

  function stop() {
    clearTimeout(timer.current);
    endsAt.current = Number.POSITIVE_INFINITY;
  }

  function end() {
    const late = Date.now() - endsAt.current;
    stop();
    action(late);
  }

  /** Timers sleep with the device: what it has slept through ends as soon as anything tells that it is awake. */
  function endWhenOver() {
    const isOver = Date.now() >= endsAt.current;
    if (isOver) end();
    return isOver;
  }

  function wait() {
    if (endWhenOver()) return;
    stop();
    if (milliseconds === null) return;
    timer.current = setTimeout(end, milliseconds);
    endsAt.current = Date.now() + milliseconds;
  }

  useInView(wait, stop, [milliseconds, ...watched]);
  const onWaking = useEffectEvent(endWhenOver);

  useEffect(() => {
    const waking = AppState.addEventListener('change', (state) => {
      if (state === 'active') onWaking();
    });
    return () => waking.remove();
  }, []);
}

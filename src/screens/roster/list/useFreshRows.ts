import { useRef } from 'react';
import { AppState } from 'react-native';
import { useInView } from '@/components/hooks/useInView';
import { useOnReturn } from '@/components/hooks/useOnReturn';

/** Others sign in by phone meanwhile: a row that is older may offer what has been done. */
const LASTS = 60_000;

/** Runs the action once the oldest row has grown old, on return and while the rows stay in view, but not while `isHeld`. */
export function useFreshRows(
  renew: () => unknown,
  toldAt: ReadonlyMap<string | null, number>,
  isHeld: boolean,
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => clearTimeout(timer.current);

  function run() {
    // Rows that could not be fetched stay as old as they are.
    timer.current = setTimeout(run, LASTS);
    if (AppState.currentState === 'active') renew();
  }

  function wait() {
    stop();
    if (isHeld || toldAt.size === 0) return;
    const rest = Math.min(...toldAt.values()) + LASTS - Date.now();
    if (rest > 0) timer.current = setTimeout(run, rest);
    else run();
  }

  useInView(wait, undefined, [toldAt, isHeld]);
  useOnReturn(wait, stop);
}

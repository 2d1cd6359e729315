import { useEffect, useRef } from 'react';
import { useInView } from '../../../components/useInView';

const TO_DECIDE = 60_000;
const TO_READ = 10_000;

interface Situation {
  isBusy: boolean;
  hasSucceeded: boolean;
  /** They went on to ask for something on a screen of its own. */
  hasAsked: boolean;
}

/** Makes room for the next in line once somebody has left: nobody acts under, or sees, the face of another. */
export function useLeftAlone(leave: () => void, { isBusy, hasSucceeded, hasAsked }: Situation) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => clearTimeout(timer.current);

  function wait() {
    stop();
    if (isBusy) return;
    if (hasAsked && !hasSucceeded) return leave();
    timer.current = setTimeout(leave, hasSucceeded ? TO_READ : TO_DECIDE);
  }

  useInView(wait, stop, [isBusy, hasSucceeded]);
  useEffect(() => stop, []);
}

import { useRef } from 'react';
import { useInView } from '../../../components/useInView';

const TO_DECIDE = 60_000;
const TO_READ = 10_000;
/** The form for a request tells of its success as it closes. */
const TO_HEAR = 300;

interface Situation {
  /** The service is at work for them. */
  isBusy: boolean;
  hasSucceeded: boolean;
  /** They went on to ask for something, on a screen of its own. */
  hasAsked: boolean;
}

/** Makes room for the next in line once somebody has left: nobody acts under, or sees, the face of another. */
export function useLeftAlone(leave: () => void, { isBusy, hasSucceeded, hasAsked }: Situation) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => clearTimeout(timer.current);

  function wait() {
    stop();
    if (isBusy) return;
    const patience = hasAsked ? TO_HEAR : TO_DECIDE;
    timer.current = setTimeout(leave, hasSucceeded ? TO_READ : patience);
  }

  useInView(wait, stop, [isBusy, hasSucceeded]);
}

import { openSmartRoster } from './navigate';
import { useOnFocus } from './useOnFocus';

// Whatever a kiosk opens for one person must not meet the next in line.

let present = 0;

/** The number of the visit that goes on now: what is opened for whoever stands before the kiosk carries it. */
export const presentVisit = () => present;

/** The kiosk is free for the next in line. */
export function endVisit() {
  present += 1;
}

/** Leaves a screen that comes back once its visit is over: out of the browser's history, for instance. */
export function useDuringVisit(visit: number | undefined) {
  useOnFocus(() => {
    if (visit !== undefined && visit !== present) openSmartRoster();
  });
}

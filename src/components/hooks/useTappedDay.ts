import { useRef } from 'react';
import { dayText, today } from '@/foundation/time';

/** Whoever takes the phone up later than that wants to go on with their work, not to look at that day. */
const HOUR = 60 * 60_000;

/** The day that somebody has tapped in the place of the present one. It counts for an hour, and never past midnight. */
export function useTappedDay() {
  const tapped = useRef<{ day: string; at: number }>(null);

  return {
    tap(day: string) {
      tapped.current = { day, at: Date.now() };
    },
    forget() {
      tapped.current = null;
    },
    /** Null where the screen shows the day that it shows by itself. */
    tappedDay() {
      if (!tapped.current) return null;
      const { day, at } = tapped.current;
      return Date.now() - at < HOUR && dayText(at) === today() ? day : null;
    },
  };
}

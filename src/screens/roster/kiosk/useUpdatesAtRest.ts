import { useState } from 'react';
import { useLeftAlone } from '@/components/hooks/useLeftAlone';
import { lookAtRest } from '@/platform/updates';

const REST = 60_000;

/** A timer that comes later than that has slept with the device, which the next in line has just woken. */
const PUNCTUAL = 5_000;

/** Has a kiosk look for a newer version once nobody has touched it for a minute, and goes on doing so as long as it rests. */
export function useUpdatesAtRest(isFree: boolean, touched: unknown) {
  const [minutes, setMinutes] = useState(0);

  useLeftAlone(
    (late) => {
      setMinutes(minutes + 1);
      if (late < PUNCTUAL) lookAtRest();
    },
    isFree ? REST : null,
    [minutes, touched],
  );
}

import { useEffect, useRef, useState } from 'react';
import { useDidUpdateEffect } from '../hooks/general';
import { useOnReturn } from '../hooks/useOnReturn';
import { isOld } from './age';

/**
 * Runs the action whenever somebody comes back to what is shown, once all else has followed from that: what is asked for a new day is
 * another question.
 */
export function useRenewal(renew?: () => unknown) {
  const [returns, setReturns] = useState(0);
  useOnReturn(() => renew && setReturns((before) => before + 1));
  useDidUpdateEffect(() => renew?.(), [returns]);
}

/** For rows that the store holds: runs the action when the phone is taken up with old ones in view. What comes into view fetches them. */
export function useRenewalOfHeld(rows: unknown, renew: () => unknown) {
  const held = useRef({ rows, since: 0 });
  useEffect(() => {
    if (held.current.rows !== rows) held.current = { rows, since: Date.now() };
  }, [rows]);
  useOnReturn((wasInView) => {
    if (wasInView && isOld(held.current.since)) renew();
  });
}

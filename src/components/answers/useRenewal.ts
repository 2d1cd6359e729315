import { useRef, useState } from 'react';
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
export function useRenewalOfHeld(rows: readonly unknown[], renew: () => unknown) {
  // Another record each time that the list is fetched, and the same when further pages join.
  const first = rows[0] ?? rows;
  const [held, setHeld] = useState(() => ({ first, since: Date.now() }));
  if (held.first !== first) setHeld({ first, since: Date.now() });
  const outdated = useRef<typeof held>(undefined);
  useOnReturn((wasInView) => {
    if (wasInView && (isOld(held.since) || outdated.current === held)) renew();
  });

  return {
    /** For `PagedList`: its buttons wait for a moment after each answer. */
    askedAt: held.since,
    /** For rows that a change elsewhere has touched: where the service can't be reached, they are renewed at the next return. */
    renewBehind() {
      outdated.current = held;
      renew();
    },
  };
}

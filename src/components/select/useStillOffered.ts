import { useEffect, useEffectEvent } from 'react';

interface Option {
  id?: string | null;
}

/**
 * Takes back a choice that is no longer among the options, once these are known: an entry may have waited for long. What looks empty is
 * empty.
 */
export function useStillOffered(
  chosen: string | null | undefined,
  options: readonly (Option | null)[] | undefined,
  takeBack: () => void,
) {
  const isGone = Boolean(chosen && options && !options.some((option) => option?.id === chosen));
  const onGone = useEffectEvent(takeBack);
  useEffect(() => {
    if (isGone) onGone();
  }, [isGone]);
}

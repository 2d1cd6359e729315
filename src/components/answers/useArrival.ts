import { useEffectEvent, useLayoutEffect } from 'react';

/** Takes over what a new answer means for a form, before anybody sees it. */
export function useArrival<Answer>(answer: Answer | undefined, takeOver: (answer: Answer) => void) {
  const onArrival = useEffectEvent(takeOver);
  useLayoutEffect(() => {
    if (answer) onArrival(answer);
  }, [answer]);
}

import { useState } from 'react';

/** Takes over what a new answer means for a form, before anybody sees it. */
export function useArrival<Answer>(answer: Answer | undefined, takeOver: (answer: Answer) => void) {
  const [known, setKnown] = useState(answer);
  if (answer === known) return;
  setKnown(answer);
  if (answer) takeOver(answer);
}

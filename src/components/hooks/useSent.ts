import { useState } from 'react';

/** Hands on, as it is drawn, what a form has sent from above the list, or before there was one: it must show there. */
export function useSent<Sent>(sent: Sent | undefined, show: (sent: Sent) => void) {
  const [shown, setShown] = useState<Sent>();
  if (sent === undefined || sent === shown) return;
  setShown(sent);
  show(sent);
}

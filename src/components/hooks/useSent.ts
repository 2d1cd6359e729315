import { useState } from 'react';

/** Hands on, as it is drawn, what a form has sent from above the list: it must show there. */
export function useSent<Sent>(sent: Sent | undefined, show: (sent: Sent) => void) {
  const [shown, setShown] = useState(sent);
  if (sent === undefined || sent === shown) return;
  setShown(sent);
  show(sent);
}

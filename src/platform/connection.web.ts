/** Calls the listener when the connection is back; the result ends that. */
export function onReconnect(listener: () => void) {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
}

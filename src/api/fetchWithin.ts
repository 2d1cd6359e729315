/** No answer came in time. Phones and browsers have names of their own for a request that was broken off. */
export class TimedOut extends Error {}

/**
 * A fetch that gives up when the server is silent for too long: a bad connection can hang without ever breaking. Whether a
 * change was recorded is then as open as after a broken one.
 */
export async function fetchWithin(milliseconds: number, address: string, request: RequestInit) {
  const clock = new AbortController();
  const giveUp = () => clock.abort();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    giveUp();
  }, milliseconds);
  request.signal?.addEventListener('abort', giveUp);
  try {
    return await fetch(address, { ...request, signal: clock.signal });
  } catch (cause) {
    throw isLate ? new TimedOut('No answer came in time', { cause }) : cause;
  } finally {
    clearTimeout(timer);
  }
}

/** No answer came in time. Phones and browsers have names of their own for a request that was broken off. */
export class TimedOut extends Error {}

/** What a weak phone connection sends. Most files travel as text within the body. */
const CHARACTERS_A_SECOND = 10_000;
/** For files that travel as parts: no device tells beforehand how long they are together. */
const TIME_FOR_FILES = 15 * 60_000;

function timeToSend(body: RequestInit['body']) {
  if (body instanceof FormData) return TIME_FOR_FILES;
  return typeof body === 'string' ? (body.length / CHARACTERS_A_SECOND) * 1000 : 0;
}

/**
 * A fetch that gives up when the server is silent for too long after the body can have arrived: a bad connection can hang
 * without ever breaking. Whether a change was recorded is then as open as after a broken one.
 */
export async function fetchWithin(milliseconds: number, address: string, request: RequestInit) {
  const clock = new AbortController();
  const giveUp = () => clock.abort();
  let isLate = false;
  const timer = setTimeout(() => {
    isLate = true;
    giveUp();
  }, milliseconds + timeToSend(request.body));
  request.signal?.addEventListener('abort', giveUp);
  try {
    return await fetch(address, { ...request, signal: clock.signal });
  } catch (cause) {
    throw isLate ? new TimedOut('No answer came in time', { cause }) : cause;
  } finally {
    clearTimeout(timer);
  }
}

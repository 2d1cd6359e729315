/**
 * A fetch that gives up when the server is silent for too long: a bad connection can hang without ever breaking. Whether a
 * change was recorded is then as open as after a broken one.
 */
export async function fetchWithin(milliseconds: number, address: string, request: RequestInit) {
  const clock = new AbortController();
  const giveUp = () => clock.abort();
  const timer = setTimeout(giveUp, milliseconds);
  request.signal?.addEventListener('abort', giveUp);
  try {
    return await fetch(address, { ...request, signal: clock.signal });
  } finally {
    clearTimeout(timer);
  }
}

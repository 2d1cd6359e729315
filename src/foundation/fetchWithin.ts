/** No answer came in time. Phones and browsers have names of their own for a request that was broken off. */
export class TimedOut extends Error {}

const waiting = new Set<() => void>();

/** Calls the listener once, with the next answer to any request: the connection is there. The result ends that. */
export function onNextAnswer(listener: () => void) {
  waiting.add(listener);
  return () => waiting.delete(listener);
}

function tellAnswered() {
  const listeners = [...waiting];
  waiting.clear();
  for (const listener of listeners) listener();
}

/** What a weak phone connection sends. Most files travel as text within the body. */
const CHARACTERS_A_SECOND = 10_000;
/** For files that travel as parts: no device tells beforehand how long they are together. */
const TIME_FOR_FILES = 15 * 60_000;

function timeToSend(body: RequestInit['body']) {
  if (body instanceof FormData) return TIME_FOR_FILES;
  return typeof body === 'string' ? (body.length / CHARACTERS_A_SECOND) * 1000 : 0;
}

/** The text of an answer, which tells of each piece as it arrives. */
async function textOf({ body }: Response, onPiece: () => void) {
  const reader = body?.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    onPiece();
    text += decoder.decode(piece.value, { stream: true });
  }
  return text + decoder.decode();
}

/**
 * A fetch that gives up when the server is silent for too long after the body can have arrived, or in the middle of its answer: a bad
 * connection can hang without ever breaking. Whether a change was recorded is then as open as after a broken one. The answer comes whole.
 * @param ahead the answer to the same request, where one was sent before; none if it was lost
 */
export async function fetchWithin(
  milliseconds: number,
  address: string,
  request: RequestInit,
  ahead?: Promise<Response | undefined>,
) {
  const clock = new AbortController();
  const giveUp = () => clock.abort();
  let isLate = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  function wait(time: number) {
    clearTimeout(timer);
    timer = setTimeout(() => {
      isLate = true;
      giveUp();
    }, time);
  }
  async function answer() {
    const response = (await ahead) ?? (await fetch(address, { ...request, signal: clock.signal }));
    const goOn = () => wait(milliseconds);
    goOn();
    const text = await textOf(response, goOn);
    const { status, statusText, headers } = response;
    // Some statuses allow no body, not even an empty one.
    return new Response(text || null, { status, statusText, headers });
  }
  // Where the connection went before the first piece was read, an iPhone never ends the reading, not even when it is broken off.
  const givenUp = new Promise<never>((_, fail) => {
    clock.signal.addEventListener('abort', () => fail(new Error('The request was given up')));
  });
  wait(milliseconds + timeToSend(request.body));
  request.signal?.addEventListener('abort', giveUp);
  try {
    const response = await Promise.race([answer(), givenUp]);
    tellAnswered();
    return response;
  } catch (cause) {
    throw isLate ? new TimedOut('No answer came in time', { cause }) : cause;
  } finally {
    clearTimeout(timer);
  }
}

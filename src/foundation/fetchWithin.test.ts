/*
 * Runs `fetchWithin` against a small local server whose paths answer slowly, stop halfway or send
 * no body. Patience is measured from one piece to the next and not over the whole answer, and
 * running out of it shows as `TimedOut`. The server has to listen before the first request, since
 * `base` gets its port only then.
 */
import { createServer } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { fetchWithin, TimedOut } from './fetchWithin';

const PATIENCE = 1000;
const pieces = Array.from('مرحبا'.repeat(2));

/** Answers "/slow" for longer than anybody waits for a piece of it, and never ends "/stuck". */
const server = createServer(async ({ url }, response) => {
  if (url === '/none') return response.writeHead(204).end();
  response.writeHead(200, { 'content-type': 'text/plain' });
  response.flushHeaders();
  if (url === '/stuck') return response.write('half of');
  for (const letter of pieces) {
    // A letter may arrive in two halves.
    for (const half of Buffer.from(letter)) {
      response.write(Buffer.from([half]));
      // Ten letters of two bytes make 20 pauses of about 67 ms, some 1.3 seconds together: longer
      // than the patience, though each gap is far shorter.
      await pause(PATIENCE / 15);
    }
  }
  response.end();
});
let base = '';

beforeAll(async () => {
  // Port 0 lets the system choose a free one.
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const address = server.address();
  base = `http://127.0.0.1:${typeof address === 'object' && address?.port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

const ask = (path: string) => fetchWithin(PATIENCE, base + path, {});

test('an answer may take long as long as it goes on arriving', async () => {
  const begun = performance.now();
  expect(await (await ask('/slow')).text()).toBe(pieces.join(''));
  expect(performance.now() - begun).toBeGreaterThan(PATIENCE);
});

test('an answer that breaks off in the middle leaves open what the service did', async () => {
  const error = await ask('/stuck').catch((failure) => failure);
  expect(error).toBeInstanceOf(TimedOut);
  // By its cause it is told from a refusal.
  expect(error.cause).toBeDefined();
});

test('an answer is given up where the device never ends the reading', async () => {
  // This stream neither delivers nor ends, and this `fetch` heeds no signal: only the race against
  // the abort can end the call.
  vi.stubGlobal('fetch', async () => new Response(new ReadableStream()));
  onTestFinished(() => void vi.unstubAllGlobals());
  expect(await ask('/').catch((failure) => failure)).toBeInstanceOf(TimedOut);
});

// A response with status 204 can't be built with an empty string as its body, only with null.
test('an answer may have no body', async () => {
  const answer = await ask('/none');
  expect([answer.status, await answer.text()]).toEqual([204, '']);
});

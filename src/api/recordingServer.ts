/*
 * Starts an HTTP server on a free local port that notes each request in `received` and then
 * answers from `told`, which a test may change at any time, since it is read anew for each
 * request.
 */
import { createServer, type IncomingHttpHeaders } from 'node:http';
import { text } from 'node:stream/consumers';

interface RecordedRequest {
  method?: string;
  url?: string;
  headers: IncomingHttpHeaders;
  body: string;
}

/** "cut" closes the connection without an answer, "silence" never answers. */
type Reply = { status?: number; body: unknown } | 'cut' | 'silence';

/** For tests: a server that records what it gets and answers what it is told. */
export async function startRecordingServer() {
  const received: RecordedRequest[] = [];
  const told: { reply: Reply; beforeReply?: () => void } = { reply: { body: { data: {} } } };

  const server = createServer(async (request, response) => {
    const { method, url, headers } = request;
    received.push({ method, url, headers, body: await text(request) });

    // Runs once the request is recorded and before `reply` is read, so it can still change what
    // this very request gets.
    told.beforeReply?.();
    if (told.reply === 'silence') return;
    if (told.reply === 'cut') return request.socket.destroy();

    const { status = 200, body } = told.reply;
    response.writeHead(status, { 'content-type': 'application/json' });
    response.end(typeof body === 'string' ? body : JSON.stringify(body));
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));

  const address = server.address();
  const port = typeof address === 'object' ? address?.port : undefined;
  return {
    base: `http://127.0.0.1:${port}`,
    received,
    told,
    stop() {
      // A "silence" reply leaves its connection open, and `close` alone would wait for it.
      server.closeAllConnections();
      server.close();
    },
  };
}

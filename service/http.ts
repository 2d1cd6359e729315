import type { IncomingMessage, ServerResponse } from 'node:http';
import { isIP } from 'node:net';
import { hostname } from 'node:os';
import type { SentRequest } from './control';

/** One request on its way through the service. */
export interface Exchange {
  req: IncomingMessage;
  res: ServerResponse;
  body: Buffer;
  sent: SentRequest;
}

const applicationHeaders = [
  'accept',
  'apollo-require-preflight',
  'apollographql-client-name',
  'apollographql-client-version',
  'app_version',
  'authorization',
  'content-type',
  'x-mac-id',
];

/** Whether the request names this machine as people do. Any other name may have been turned here by a foreign page. */
export function isOwnHost({ headers: { host = '' } }: IncomingMessage) {
  if (!URL.canParse(`http://${host}`)) return false;
  const name = new URL(`http://${host}`).hostname.replace(/^\[|\]$/g, '');
  return isIP(name) !== 0 || ['localhost', hostname().toLowerCase()].includes(name);
}

/**
 * Whether the page that asks, if one does, comes from the service's own machine, on whatever port. Any other page could act
 * for whoever has the service running.
 */
export function isOwnPage({ headers: { origin, host } }: IncomingMessage) {
  if (!origin) return true;
  return URL.canParse(origin) && new URL(origin).hostname === new URL(`http://${host}`).hostname;
}

export function allowOrigin({ headers: { origin } }: IncomingMessage, res: ServerResponse) {
  res.setHeader('vary', 'origin');
  if (!origin) return;
  res.setHeader('access-control-allow-origin', origin);
  res.setHeader('access-control-allow-headers', applicationHeaders.join(', '));
  res.setHeader('access-control-allow-methods', 'GET, POST, OPTIONS');
  res.setHeader('access-control-max-age', '86400');
}

export function pathOf({ url = '/' }: IncomingMessage) {
  const { pathname } = new URL(`http://service${url}`);
  try {
    return decodeURIComponent(pathname);
  } catch {
    return pathname;
  }
}

const MOST_BYTES = 32 * 1024 * 1024;

/** The body of a request; nothing when it is larger than anything that the application sends. */
export async function readBody(req: IncomingMessage): Promise<Buffer | undefined> {
  const chunks: Buffer[] = [];
  let bytes = 0;
  for await (const chunk of req) {
    bytes += chunk.length;
    // To its end, or the sender would not read the answer.
    if (bytes <= MOST_BYTES) chunks.push(chunk);
    else chunks.length = 0;
  }
  return bytes <= MOST_BYTES ? Buffer.concat(chunks) : undefined;
}

/** A body that is no JSON record counts as an empty one. */
export function recordIn(content: Buffer): Record<string, unknown> {
  try {
    const body: unknown = JSON.parse(content.toString());
    return typeof body === 'object' && body ? { ...body } : {};
  } catch {
    return {};
  }
}

export function sendJson(res: ServerResponse, status: number, body: unknown) {
  res.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body));
}

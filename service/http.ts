import type { IncomingMessage, ServerResponse } from 'node:http';
import type { SentRequest } from './control';

/** One request on its way through the service. */
export interface Exchange {
  req: IncomingMessage;
  res: ServerResponse;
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

export function allowOtherOrigins(res: ServerResponse) {
  res.setHeader('access-control-allow-origin', '*');
  res.setHeader('access-control-allow-headers', applicationHeaders.join(', '));
  res.setHeader('access-control-allow-methods', 'GET, POST, OPTIONS');
  res.setHeader('access-control-max-age', '86400');
}

export function pathOf({ url = '/' }: IncomingMessage) {
  const { pathname } = new URL(url, 'http://service');
  try {
    return decodeURIComponent(pathname);
  } catch {
    return pathname;
  }
}

/** A body that is no JSON record counts as an empty one. */
export async function readJson(req: IncomingMessage): Promise<Record<string, unknown>> {
  const chunks: Buffer[] = [];
  for await (const chunk of req) chunks.push(chunk);
  try {
    const body: unknown = JSON.parse(Buffer.concat(chunks).toString());
    return typeof body === 'object' && body ? { ...body } : {};
  } catch {
    return {};
  }
}

export function sendJson(res: ServerResponse, status: number, body: unknown) {
  res.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body));
}

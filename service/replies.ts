import type { Socket } from 'node:net';
import { GraphQLError } from 'graphql';
import { unauthenticated as unauthenticatedError } from './errors';

/** What a test makes of one request: `proceed` gives the answer of the service itself. */
export type Reply = (
  proceed: () => Promise<unknown>,
  connection: Pick<Socket, 'write' | 'destroy'>,
) => Promise<unknown>;

/** Answers this value; abstract types need a `__typename`. */
export function data(value: unknown): Reply {
  return async () => value;
}

/** Does what was asked, and answers nothing at all. */
export function doneSilently(): Reply {
  return async (proceed) => {
    await proceed();
    return null;
  };
}

/** Refuses with this message, which is the reason too unless the extensions say otherwise. */
export function refuse(message: string, extensions: Record<string, unknown> | string = {}): Reply {
  const details = typeof extensions === 'string' ? { reason: extensions } : extensions;
  return async () => {
    throw new GraphQLError(message, { extensions: { reason: message, ...details } });
  };
}

/** Ends the session of whoever asked. */
export function unauthenticated(): Reply {
  return async () => {
    throw unauthenticatedError();
  };
}

/** Answers the whole request with this body, whatever the schema says. */
export function send(body: unknown, status = '200 OK'): Reply {
  return async (_proceed, connection) => {
    const text = JSON.stringify(body);
    const head = `HTTP/1.1 ${status}\r\nConnection: close\r\nContent-Type: application/json\r\nContent-Length: ${Buffer.byteLength(text)}`;
    await new Promise((written) => connection.write(`${head}\r\n\r\n${text}`, written));
    connection.destroy();
    return null;
  };
}

/** Lets the account in no more: the hosted service says so by HTTP status, before it looks at what was asked. */
export const blockAccount = (message: string) => send({ errors: { message } }, '401 Unauthorized');

/** Answers after some time, as the service would or as `then` says. */
export function delay(milliseconds: number, then: Reply = (proceed) => proceed()): Reply {
  return async (proceed, connection) => {
    await new Promise((resolve) => setTimeout(resolve, milliseconds));
    return then(proceed, connection);
  };
}

/** Keeps the request waiting until `release()`, then answers as `then` says. */
export function hold(then: Reply = (proceed) => proceed()): Reply & { release(): void } {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  const reply: Reply = async (proceed, connection) => {
    await released;
    return then(proceed, connection);
  };
  return Object.assign(reply, { release });
}

/** Cuts the connection: before the service has done anything, or after it has done all but answer. */
export function breakConnection(when: 'before' | 'after' = 'before'): Reply {
  return async (proceed, connection) => {
    if (when === 'after') await proceed();
    // A browser quietly repeats a request that got no answer at all: this one breaks off.
    await new Promise((written) => connection.write('HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n', written));
    connection.destroy();
    return null;
  };
}

/** Does what was asked, and falls silent in the middle of its answer. */
export function fallSilent(): Reply {
  return async (proceed, connection) => {
    await proceed();
    const head = 'HTTP/1.1 200 OK\r\nContent-Type: application/json\r\nContent-Length: 99';
    connection.write(`${head}\r\n\r\n{"data":`);
    return new Promise(() => {});
  };
}

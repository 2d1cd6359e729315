/*
 * Runs one HTTP server for a company's data: GraphQL, REST, uploaded files, texts and the browser
 * build share one port. A request passes the host and page checks, then its body is read, and its
 * path picks who answers. Paths under /demo/ reach the same GraphQL and REST code, but with a
 * context that accepts demo sessions and demo accounts alone. Tests can put replies in place of
 * REST answers and files through what the class inherits from Control. startService fills in the
 * defaults and returns once the port is open.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { resolve } from 'node:path';
import { browserApplication } from '../scripts/application.mjs';
import { textsByLanguage } from '../scripts/texts.mjs';
import type { Company } from './company';
import type { Context } from './context';
import { Control } from './control';
import { answerGraphql } from './graphql';
import {
  allowOrigin,
  type Exchange,
  isOwnHost,
  isOwnPage,
  pathOf,
  readBody,
  recordIn,
  sendJson,
} from './http';
import { isDemoAccount } from './people/account';
import { callRest, RestAnswer } from './rest';
import { sampleCompany } from './sample/company';
import { sendBuiltFile, sendKeptFile, sendTexts } from './static';

export * from './replies';

interface ServiceOptions {
  /** A free one when left out. */
  port?: number;
  /**
   * The sample company when left out. A clock given in "now" is set on this very object, so a
   * company passed in keeps it afterwards.
   */
  company?: Company;
  /** Folder of the browser build; the one of this checkout when left out. */
  dist?: string;
  /** Folder of the texts' tables, one for each feature; null serves translation files without texts. */
  locales?: string | null;
  /** The service's clock. */
  now?: () => Date;
  /** Whether every request is kept for a test to read: uploads are large. */
  keepsRequests?: boolean;
  /** Whether it answers in another way that the contract allows as well (`service/otherwise`). */
  answersOtherwise?: boolean;
}

/** A running service: its data, which may change while it runs, and the control that tests use. */
export class Service extends Control {
  /**
   * Creates the server without opening a port; that takes a call of listen.
   */
  constructor(
    readonly company: Company,
    private readonly folders: { dist: string; locales: string | null },
    keepsRequests: boolean,
    readonly answersOtherwise: boolean,
  ) {
    super(keepsRequests);
  }

  // Only clients close connections that rest: one closed from here may just be carrying the next request.
  private readonly server: Server = createServer({ keepAliveTimeout: 0 }, (req, res) => {
    // Catches whatever answer throws, since nothing else awaits its promise. With the socket gone
    // there is nobody to tell, so that case isn't even logged.
    this.answer(req, res).catch((error) => {
      if (req.socket.destroyed) return;
      console.error(error);
      // A status can't be sent twice: once headers are out, the response can just be ended.
      if (!res.headersSent) res.writeHead(500);
      res.end();
    });
  });

  get people() {
    return this.company.people;
  }

  /**
   * Undefined while the server isn't listening: address() then gives null, whose typeof is
   * "object" too, hence the "?.".
   */
  get port() {
    const address = this.server.address();
    return typeof address === 'object' ? address?.port : undefined;
  }

  /**
   * Useful once listen has resolved, as the port is unknown before.
   */
  get url() {
    return `http://localhost:${this.port}`;
  }

  /**
   * Rejects when the port can't be opened, for example because it is taken; without the error
   * handler the promise would never settle.
   */
  async listen(port: number) {
    await new Promise<void>((started, failed) => {
      this.server.once('error', failed);
      this.server.listen(port, started);
    });
  }

  /**
   * The server reports itself closed when its last connection has ended, so open ones are cut
   * here, even in the middle of a request; waiting for clients to leave could take forever.
   */
  async close() {
    await new Promise((closed) => {
      this.server.close(closed);
      this.server.closeAllConnections();
    });
  }

  /**
   * Finds the caller by the bearer token. A session counts only on its own side: a token from a
   * demo session finds nothing under /graphql, and an ordinary one finds nothing under
   * /demo/graphql.
   */
  contextOf({ req, sent }: Exchange): Context {
    const { company } = this;
    const isDemo = sent.path.startsWith('/demo/');
    const token = req.headers.authorization?.replace(/^Bearer /, '');
    const session = company.sessions.find((open) => open.token === token && open.isDemo === isDemo);
    const person = company.person(session?.personId);
    // An inactive person, or one whose account belongs to the other side, is left out of the
    // context even though the session is still in it.
    const isKnown = person?.isActive && isDemoAccount(person) === isDemo;
    return {
      company,
      origin: `http://${req.headers.host}`,
      isDemo,
      session,
      person: isKnown ? person : undefined,
    };
  }

  private async answer(req: IncomingMessage, res: ServerResponse) {
    const path = pathOf(req);
    // Comes before all else, so a refused request has neither its body read nor its origin
    // allowed.
    if (!isOwnHost(req) || !isOwnPage(req)) return sendJson(res, 403, { message: 'Not from this page' });
    allowOrigin(req, res);
    // A preflight wants headers alone; it ends here, after allowOrigin and before any body is read
    // or request kept.
    if (req.method === 'OPTIONS') {
      res.writeHead(204).end();
      return;
    }
    const body = await readBody(req);
    if (!body) return sendJson(res, 413, { message: 'Too large' });
    // The variables start empty; for REST, answerRest fills them from the body.
    const sent = { method: req.method ?? 'GET', path, headers: { ...req.headers }, variables: {} };
    const exchange: Exchange = { req, res, body, sent };
    if (path === '/graphql' || path === '/demo/graphql') {
      this.keep(sent);
      await answerGraphql(this, exchange);
      return;
    }
    // Matches /api/x and /demo/api/x, but not /apis/x.
    if (/^(\/demo)?\/api\//.test(path)) {
      this.keep(sent);
      await this.answerRest(exchange);
      return;
    }
    // A test's reply may replace the file or call the function it is given to have the file sent
    // after all. Requests for files aren't kept, unlike those for GraphQL and REST.
    const reply = this.replyTo([path]);
    const file = reply
      ? await reply(async () => this.sendFile(exchange), req.socket)
      : await this.sendFile(exchange);
    // sendFile writes the response itself, so headers are out by now unless a reply gave a value
    // of its own, which goes out as JSON.
    if (!res.headersSent && !req.socket.destroyed) sendJson(res, 200, file);
  }

  private async answerRest(exchange: Exchange) {
    const { req, res, body, sent } = exchange;
    sent.variables = recordIn(body);
    // The demo prefix is dropped for the lookup, so "POST /demo/api/x" is called as "POST /api/x";
    // the context still knows it is a demo. That context is built when this runs, so it sees what
    // a reply has changed before proceeding.
    const proceed = async () =>
      callRest(
        `${sent.method} ${sent.path.replace(/^\/demo/, '')}`,
        this.contextOf(exchange),
        sent.variables,
      );
    try {
      const reply = this.replyTo([sent.path]);
      const answer = await (reply ? reply(proceed, req.socket) : proceed());
      // A RestAnswer brings its own status, any other value goes out with 200, and a thrown error
      // becomes 422 with its message.
      if (answer instanceof RestAnswer) sendJson(res, answer.status, answer.body);
      else sendJson(res, 200, answer);
    } catch (error) {
      sendJson(res, 422, { message: error instanceof Error ? error.message : String(error) });
    }
  }

  private async sendFile({ req, res, sent }: Exchange) {
    // "/storage/abc" splits into "", "storage" and "abc", so the key is the third part and deeper
    // parts are ignored.
    const [, folder, key] = sent.path.split('/');
    const { dist, locales } = this.folders;
    if (folder === 'storage') return sendKeptFile(this.company, key, res);
    if (folder !== 'locales') return sendBuiltFile(dist, sent.path, req, res);
    // A language without texts, or a service without tables, gets an empty object instead of a
    // 404.
    return sendTexts((locales && textsByLanguage(locales)[key ?? '']) || {}, req, res);
  }
}

/** Starts the service; one address serves the application, the server interface, files and texts. */
export async function startService(options: ServiceOptions = {}): Promise<Service> {
  const company = options.company ?? sampleCompany().company;
  if (options.now) company.clock = options.now;
  const folders = {
    dist: resolve(options.dist ?? browserApplication),
    locales: options.locales === null ? null : resolve(options.locales ?? 'locales'),
  };
  const { keepsRequests = false, answersOtherwise = false } = options;
  const service = new Service(company, folders, keepsRequests, answersOtherwise);
  // Port 0 lets the system choose a free one, which the service's port then tells.
  await service.listen(options.port ?? 0);
  return service;
}

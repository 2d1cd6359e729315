import type { Reply } from './replies';

/** A request as it came in; `operation` and `fields` only for GraphQL. */
export interface SentRequest {
  method: string;
  path: string;
  headers: Record<string, string | string[] | undefined>;
  operation?: string;
  /** The root fields asked for. */
  fields?: string[];
  /** The variables of the operation, or the body of a REST call. */
  variables: Record<string, unknown>;
}

/** What tests use to answer in the place of the service, and to read what was sent. */
export class Control {
  /** Every request to GraphQL and REST since the start, for a service that keeps them. */
  readonly requests: SentRequest[] = [];
  private readonly once: { name: string; reply: Reply }[] = [];
  private readonly always = new Map<string, Reply>();

  constructor(private readonly keepsRequests: boolean) {}

  protected keep(request: SentRequest) {
    if (this.keepsRequests) this.requests.push(request);
  }

  /** The variables of each request with this operation name, root field or path, oldest first. */
  sent(name: string) {
    return this.requests
      .filter(({ operation, fields, path }) => [operation, path, ...(fields ?? [])].includes(name))
      .map(({ variables }) => variables);
  }

  /** Lays down the reply to the next request for a root field (its name or alias), by an operation or for a path ("/api/time"). */
  answerOnce(name: string, reply: Reply) {
    this.once.push({ name, reply });
  }

  /** The same for every request from now on. */
  answerAlways(name: string, reply: Reply) {
    this.always.set(name, reply);
  }

  /** The names of replies for which no request came: most often a misspelt name. */
  get leftReplies() {
    return this.once.map(({ name }) => name);
  }

  /** The reply laid down under one of these names, if any. */
  replyTo(names: string[]): Reply | undefined {
    const index = this.once.findIndex(({ name }) => names.includes(name));
    if (index >= 0) return this.once.splice(index, 1)[0]?.reply;
    return names.map((name) => this.always.get(name)).find(Boolean);
  }
}

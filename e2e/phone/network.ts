import { setTimeout as pause } from 'node:timers/promises';

interface Init {
  method?: string;
  headers?: [string, string][];
  redirect?: RequestRedirect;
}

const PATIENCE = 1000;

/** Marks what must not be sent twice. Android takes it off. */
const ONCE = 'x-send-once';

const isChange = (body: Uint8Array | null) => Buffer.from(body ?? []).includes('"query":"mutation');

/** The phone's connection. The head of an answer comes first, its body may still fail. */
export class Network {
  isConnected = true;
  private pending = 0;
  /** What hosts let the phone keep. */
  private readonly kept = new Map<string, Response>();

  constructor(private readonly isAndroid: boolean) {}

  readonly request = (url: string, init: Init, body: Uint8Array<ArrayBuffer> | null) => {
    if (!this.isConnected) throw new Error('Unable to resolve host');
    const stop = new AbortController();
    const isMarked = ([name]: [string, string]) => this.isAndroid && name === ONCE;
    const headers = init.headers?.filter((header) => !isMarked(header));
    const ask = () => fetch(url, { ...init, headers, body, signal: stop.signal });

    /** Android sends anew by itself what got no answer on a connection from before. Here it does so with changes alone. */
    const repeat = (failure: unknown) => {
      if (!this.isAndroid || !isChange(body) || init.headers?.some(isMarked)) throw failure;
      return ask();
    };

    const send = async () => {
      const response = this.kept.get(url)?.clone() ?? (await ask().catch(repeat));
      if (/max-age=[1-9]/.test(response.headers.get('cache-control') ?? ''))
        this.kept.set(url, response.clone());
      return {
        status: response.status,
        url: response.url,
        redirected: response.redirected,
        headers: [...response.headers],
        bytes: () => response.arrayBuffer(),
        text: () => response.text(),
      };
    };
    this.pending += 1;
    const head = send().finally(() => {
      this.pending -= 1;
    });
    return { head, cancel: () => stop.abort() };
  };

  /** Waits for the answers on their way, but not for those that a scenario holds back. */
  async rests() {
    const end = performance.now() + PATIENCE;
    while (this.pending > 0 && performance.now() < end) await pause(20);
  }
}

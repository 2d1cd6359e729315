import { setTimeout as pause } from 'node:timers/promises';

interface Init {
  method?: string;
  headers?: [string, string][];
  redirect?: RequestRedirect;
}

const PATIENCE = 1000;

/** The phone's connection. The head of an answer comes first, its body may still fail. */
export class Network {
  isConnected = true;
  private pending = 0;
  /** What hosts let the phone keep. */
  private readonly kept = new Map<string, Response>();

  readonly request = (url: string, { method, headers, redirect }: Init, body: BodyInit | null) => {
    if (!this.isConnected) throw new Error('Unable to resolve host');
    const stop = new AbortController();

    const send = async () => {
      const response =
        this.kept.get(url)?.clone() ??
        (await fetch(url, { method, headers, redirect, body, signal: stop.signal }));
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

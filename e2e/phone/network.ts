interface Init {
  method?: string;
  headers?: [string, string][];
  redirect?: RequestRedirect;
}

/** Sends requests of the application as a phone does: the head of an answer comes first, its body may still fail. */
export function createNetwork(isConnected: () => boolean) {
  return (url: string, { method, headers, redirect }: Init, body: BodyInit | null) => {
    if (!isConnected()) throw new Error('Unable to resolve host');
    const stop = new AbortController();

    async function send() {
      const response = await fetch(url, { method, headers, redirect, body, signal: stop.signal });
      return {
        status: response.status,
        url: response.url,
        redirected: response.redirected,
        headers: [...response.headers],
        bytes: () => response.arrayBuffer(),
        text: () => response.text(),
      };
    }
    return { head: send(), cancel: () => stop.abort() };
  };
}

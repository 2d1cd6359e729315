declare global {
  /** How the bundler's code loads a script, by its address; set by `expo`. */
  var __loadBundleAsync: (address: string) => Promise<void>;
}

/** Starts a download whose script runs later. */
function fetchAhead(address: string) {
  const link = document.createElement('link');
  link.rel = 'preload';
  link.as = 'script';
  link.href = address;
  document.head.append(link);
}

/** A script that was asked for so long ago may never come, in milliseconds. */
const PATIENCE = 20_000;

/**
 * Asked for once more, a script that hangs is fetched anew: the bundler's code would go on waiting for the first. Whichever arrives
 * first counts for all who wait, and none has failed while another one is on its way.
 */
function fetchesAnew(load: typeof globalThis.__loadBundleAsync): typeof load {
  const awaited = new Map<string, ReturnType<typeof awaitScript>>();

  function awaitScript(address: string) {
    let askedAt = 0;
    let onTheWay = 0;
    let ask = () => {};
    const arrival = new Promise<void>((arrive, fail) => {
      ask = () => {
        const now = Date.now();
        if (now - askedAt < PATIENCE) return;
        // Under the same address a browser would wait for the first one, too.
        const from = askedAt ? `${address}?${now}` : address;
        askedAt = now;
        onTheWay += 1;
        load(from).then(arrive, (error) => {
          onTheWay -= 1;
          if (onTheWay === 0) fail(error);
        });
      };
    }).finally(() => awaited.delete(address));
    return { ask, arrival };
  }

  return (address) => {
    const script = awaited.get(address) ?? awaitScript(address);
    awaited.set(address, script);
    script.ask();
    return script.arrival;
  };
}

/**
 * What several features use stands in a script of its own, which the page names without loading it
 * (scripts/page.mjs). It comes with the first feature, and runs before it.
 */
export function loadSharedScriptFirst() {
  const shared = document.querySelector<HTMLMetaElement>('meta[name="shared-script"]')?.content;
  if (!shared) return;

  const load = fetchesAnew(globalThis.__loadBundleAsync);
  let isThere = false;
  globalThis.__loadBundleAsync = async (address) => {
    if (!isThere) {
      fetchAhead(address);
      // Asked for twice, a script is loaded once; after a failure, anew.
      await load(shared);
      isThere = true;
    }
    await load(address);
  };
}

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

/** Asked for once more, a script that hangs is fetched anew: the bundler's code would go on waiting for the first. */
function fetchesAnew(load: typeof globalThis.__loadBundleAsync): typeof load {
  const onTheWay = new Map<string, { from: string; at: number }>();
  return async (address) => {
    const at = Date.now();
    let attempt = onTheWay.get(address);
    if (!attempt || at - attempt.at >= PATIENCE) {
      // Under the same address a browser would wait for the first one, too.
      attempt = { from: attempt ? `${address}?${at}` : address, at };
      onTheWay.set(address, attempt);
    }
    try {
      await load(attempt.from);
    } finally {
      onTheWay.delete(address);
    }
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

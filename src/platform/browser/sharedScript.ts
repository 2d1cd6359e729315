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

/**
 * What several features use stands in a script of its own, which the page names without loading it
 * (scripts/page.mjs). It comes with the first feature, and runs before it.
 */
export function loadSharedScriptFirst() {
  const shared = document.querySelector<HTMLMetaElement>('meta[name="shared-script"]')?.content;
  if (!shared) return;

  const load = globalThis.__loadBundleAsync;
  let isThere = false;
  globalThis.__loadBundleAsync = async (address) => {
    if (!isThere) fetchAhead(address);
    // Asked for twice, a script is loaded once; after a failure, anew.
    await load(shared);
    isThere = true;
    await load(address);
  };
}

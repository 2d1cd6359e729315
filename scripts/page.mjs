// What the build changes in its page, so that a first opening loads first what it needs first.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { languages } from './texts.mjs';

/**
 * The build puts what several features use into one script, and has the page load it first. The login needs none of it: the page
 * then only names it, for src/platform/browser/sharedScript.ts to load with the first feature.
 */
function loadSharedScriptLater(html) {
  const tag = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
  const [, address] = html.match(tag) ?? [];
  if (!address) return html;
  const name = `<meta name="shared-script" content="${address}">`;
  return html.replace(tag, '').replace('</head>', `${name}</head>`);
}

/** Where the application looks for its texts: the scripts hold the settings as the build has read them, in a text of their own. */
function addressOfTexts(scripts) {
  const [, given = '/locales'] = scripts.join('\n').match(/"localesUrl\\?":\\?"([^"\\]+)/) ?? [];
  return given.replace(/\/+$/, '');
}

/**
 * Every language needs the English texts. They come beside the script that asks for them, not after it. Those of another host Safari
 * would then take from its memory whenever the page is loaded again, however old they are: there only the connection is made ahead.
 */
function loadTextsEarly(html, scripts) {
  if (/rel="pre(load|connect)"/.test(html)) return html;
  const address = `${addressOfTexts(scripts)}/${languages[0]}/translation.json`;
  const link = address.startsWith('/')
    ? `<link rel="preload" as="fetch" href="${address}" crossorigin>`
    : `<link rel="preconnect" href="${new URL(address).origin}" crossorigin>`;
  return html.replace('</head>', () => `${link}</head>`);
}

/** Changes the page of a finished build, however often it is called. */
export function finishPage(folder) {
  const page = join(folder, 'index.html');
  const html = loadSharedScriptLater(readFileSync(page, 'utf8'));
  const scripts = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, address]) =>
    readFileSync(join(folder, address), 'utf8'),
  );
  writeFileSync(page, loadTextsEarly(html, scripts));
}

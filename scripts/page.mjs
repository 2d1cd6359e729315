// What the build changes in its page, so that a first opening loads first what it needs first.
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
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
 * Every language needs the English texts. The page's first script, which is small, asks for them while the application's own is on its
 * way; src/foundation/i18n.ts takes the answer. What a page loads ahead by a link, Safari would load twice.
 */
function askForTextsEarly(html, folder) {
  const [first, ...others] = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, address]) => address);
  const script = readFileSync(join(folder, first), 'utf8');
  if (script.startsWith('globalThis.textsAhead=')) return html;
  const scripts = others.map((address) => readFileSync(join(folder, address), 'utf8'));
  const address = `${addressOfTexts(scripts)}/${languages[0]}/translation.json`;
  const request = `fetch(${JSON.stringify(address)},{cache:"no-cache"})`;
  const changed = `globalThis.textsAhead=${request}.catch(()=>{});\n${script}`;
  // Browsers keep a script for good under its name.
  const name = first.replace(/[^/-]*\.js$/, `${createHash('md5').update(changed).digest('hex')}.js`);
  writeFileSync(join(folder, name), changed);
  rmSync(join(folder, first));
  return html.replace(first, name);
}

/** Changes the page of a finished build, however often it is called. */
export function finishPage(folder) {
  const page = join(folder, 'index.html');
  writeFileSync(page, askForTextsEarly(loadSharedScriptLater(readFileSync(page, 'utf8')), folder));
}

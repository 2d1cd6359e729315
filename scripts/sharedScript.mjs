// The build puts what several features use into one script, and has the page load it first. The login needs none of it:
// the page then only names it, for src/platform/browser/sharedScript.ts to load with the first feature.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export function loadSharedScriptLater(folder) {
  const page = join(folder, 'index.html');
  const tag = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
  const html = readFileSync(page, 'utf8');
  const [, address] = html.match(tag) ?? [];
  if (!address) return;
  const name = `<meta name="shared-script" content="${address}">`;
  writeFileSync(page, html.replace(tag, '').replace('</head>', `${name}</head>`));
}

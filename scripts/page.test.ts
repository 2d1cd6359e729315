import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { finishPage } from './page.mjs';

/** A page as the bundler leaves it, whose script holds a configuration as text. */
function pageWith(extra: object) {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  writeFileSync(join(folder, 'runtime-0123.js'), 'prepare()');
  writeFileSync(join(folder, 'index.js'), `start(${JSON.stringify(JSON.stringify({ extra }))})`);
  const scripts = ['/runtime-0123.js', '/__common-1.js', '/index.js'];
  const tags = scripts.map((address) => `<script src="${address}" defer></script>`);
  writeFileSync(join(folder, 'index.html'), `<head></head><body>${tags.join('')}</body>`);
  return folder;
}

test.each([
  [{ mapUrl: 'https://maps.test' }, '/locales/en-US/translation.json'],
  [{ localesUrl: '/texts/' }, '/texts/en-US/translation.json'],
  [{ localesUrl: 'https://texts.test/hr' }, 'https://texts.test/hr/en-US/translation.json'],
])('with the settings %j the first script asks for the texts, once: %s', (extra, address) => {
  const folder = pageWith(extra);
  finishPage(folder);
  finishPage(folder);
  const html = readFileSync(join(folder, 'index.html'), 'utf8');
  const [, first = ''] = html.match(/src="([^"]+)"/) ?? [];
  expect(first).toMatch(/^\/runtime-[0-9a-f]{32}\.js$/);
  expect(html).toBe(
    `<head><meta name="shared-script" content="/__common-1.js"></head><body><script src="${first}" defer></script><script src="/index.js" defer></script></body>`,
  );
  expect(readFileSync(join(folder, first), 'utf8')).toBe(
    `globalThis.textsAhead=fetch("${address}",{cache:"no-cache"}).catch(()=>{});\nprepare()`,
  );
});

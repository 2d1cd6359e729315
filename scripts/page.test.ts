import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { finishPage } from './page.mjs';

/** A page as the bundler leaves it, whose script holds a configuration as text. */
function pageWith(extra: object) {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  writeFileSync(join(folder, 'index.js'), `start(${JSON.stringify(JSON.stringify({ extra }))})`);
  const scripts = '<script src="/__common-1.js" defer></script><script src="/index.js" defer></script>';
  writeFileSync(join(folder, 'index.html'), `<head></head><body>${scripts}</body>`);
  return folder;
}

test.each([
  [{ mapUrl: 'https://maps.test' }, 'rel="preload" as="fetch" href="/locales/en-US/translation.json"'],
  [{ localesUrl: '/texts/' }, 'rel="preload" as="fetch" href="/texts/en-US/translation.json"'],
  [{ localesUrl: 'https://texts.test/hr' }, 'rel="preconnect" href="https://texts.test"'],
])('with the settings %j the page has a link beside its script, once: %s', (extra, link) => {
  const folder = pageWith(extra);
  finishPage(folder);
  finishPage(folder);
  expect(readFileSync(join(folder, 'index.html'), 'utf8')).toBe(
    `<head><meta name="shared-script" content="/__common-1.js"><link ${link} crossorigin></head><body><script src="/index.js" defer></script></body>`,
  );
});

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
  [{ mapUrl: 'https://maps.test' }, '/locales/en-US/translation.json'],
  [{ localesUrl: 'https://texts.test/hr' }, 'https://texts.test/hr/en-US/translation.json'],
  [{ localesUrl: '/texts/' }, '/texts/en-US/translation.json'],
])('with the settings %j the page loads %s beside its script, once', (extra, address) => {
  const folder = pageWith(extra);
  finishPage(folder);
  finishPage(folder);
  expect(readFileSync(join(folder, 'index.html'), 'utf8')).toBe(
    `<head><meta name="shared-script" content="/__common-1.js"><link rel="preload" as="fetch" href="${address}" crossorigin></head><body><script src="/index.js" defer></script></body>`,
  );
});

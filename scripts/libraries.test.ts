import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { hasLibraries } from './libraries.mjs';

const bundler = 'node_modules/@tools/bundler';
const parser = `${bundler}/node_modules/parser`;
const list = 'node_modules/.package-lock.json';

const packages = {
  [bundler]: { version: '1.0.0', bin: { bundle: 'cli.js' } },
  [parser]: { version: '2.0.0', bin: { parse: 'cli.js' } },
};

const installed = {
  [list]: JSON.stringify({ packages }),
  [`${bundler}/package.json`]: '{}',
  [`${parser}/package.json`]: '{}',
  'node_modules/.bin/bundle': '',
  [`${bundler}/node_modules/.bin/parse`]: '',
};

test.each<[string, Record<string, string | undefined>, boolean]>([
  ['whole', {}, true],
  ['never begun', { [list]: undefined }, false],
  ['without a library that it lists', { [`${parser}/package.json`]: undefined }, false],
  ['without the links to programs', { 'node_modules/.bin/bundle': undefined }, false],
  [
    'of an older version',
    { [list]: JSON.stringify({ packages: { ...packages, [parser]: { version: '1.9.0' } } }) },
    false,
  ],
])('an installation %s', (_, changed, isWhole) => {
  const folder = mkdtempSync(join(tmpdir(), 'libraries-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const wanted = {
    '': { version: '6.5.0' },
    ...packages,
    'node_modules/for-another-machine': { version: '1.0.0', optional: true },
  };
  const files = { ...installed, ...changed, 'package-lock.json': JSON.stringify({ packages: wanted }) };
  for (const [file, content] of Object.entries(files)) {
    if (content === undefined) continue;
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    writeFileSync(join(folder, file), content);
  }
  expect(hasLibraries(folder)).toBe(isWhole);
});

import { mkdirSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { root, runAside } from './run.mjs';

/** Makes every Node.js an old one, and plays what the commands for developers do with it. */
const script = `
  const { promises } = require('node:fs');
  const newer = [[Promise, 'withResolvers'], [Map, 'groupBy'], [Object, 'groupBy'], [Array, 'fromAsync'], [promises, 'glob']];
  for (const [place, name] of newer) delete place[name];
  require('./app.config.js');

  const { Terminal } = require('metro-core');
  const screen = Object.assign(new (require('node:stream').PassThrough)(), { isTTY: true, columns: 80, rows: 20 });
  screen.pipe(process.stdout);
  const terminal = new Terminal(screen);
  terminal.status('Bundled');

  const cli = require.resolve('@expo/cli', { paths: [require.resolve('expo')] });
  const { resolveXcodeProject } = require(require('node:path').join(cli, '../../src/run/ios/options/resolveXcodeProject.js'));
  terminal.flush().then(() => resolveXcodeProject(process.argv[1])).then(({ name }) => console.log(name));
`;

test('Expo bundles in a terminal and finds the project for iPhones on Node.js 20', async () => {
  const project = mkdtempSync(join(tmpdir(), 'tolvane-'));
  for (const folder of ['ios/Pods', 'ios/TolvaneHR.xcodeproj', 'ios/TolvaneHR.xcworkspace'])
    mkdirSync(join(project, folder), { recursive: true });
  const { output } = await runAside(process.execPath, ['-e', script, project], { cwd: root });
  expect(output).toContain('Bundled');
  expect(output).toContain(join(project, 'ios/TolvaneHR.xcworkspace'));
});

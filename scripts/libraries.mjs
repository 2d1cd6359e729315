// The libraries that package-lock.json names, installed before the first command that needs them.
import { existsSync, readFileSync } from 'node:fs';
import { constants } from 'node:os';
import { join } from 'node:path';
import { root, start } from './run.mjs';

/** What stands on the disk of a library: itself, and the links to its programs beside it. */
function filesOf(place, { bin = {} }) {
  const links = place.replace(/(.*node_modules)\/.*/, '$1/.bin');
  return [`${place}/package.json`, ...Object.keys(bin).map((name) => `${links}/${name}`)];
}

/**
 * Whether each library is there, as the lock file names it; optional ones may be for other machines. The list of what is
 * installed isn't enough: where an installation was broken off, it may name what is gone.
 */
export function hasLibraries(folder = root) {
  const isThere = (file) => existsSync(join(folder, file));
  const packagesOf = (lockFile) => JSON.parse(readFileSync(join(folder, lockFile), 'utf8')).packages;
  const list = 'node_modules/.package-lock.json';
  if (!isThere(list)) return false;
  const installed = packagesOf(list);
  return Object.entries(packagesOf('package-lock.json')).every(([place, library]) => {
    if (!place || library.optional) return true;
    return installed[place]?.version === library.version && filesOf(place, library).every(isThere);
  });
}

const signals = ['SIGINT', 'SIGTERM'];

/** Ctrl+C reaches npm too, which then tidies up for a while: unseen, it would break the next installation. */
async function runToItsEnd(child) {
  let stop;
  const wait = (signal) => {
    if (!stop) console.log('\nWaiting for npm to end. Ctrl+C once more ends it at once.');
    stop = signal;
  };
  for (const signal of signals) process.on(signal, wait);
  const passed = await new Promise((done) => {
    child.on('error', () => done(false));
    child.on('close', (code) => done(code === 0));
  });
  for (const signal of signals) process.off(signal, wait);
  if (stop) process.exit(128 + constants.signals[stop]);
  return passed;
}

export async function installLibraries() {
  if (hasLibraries()) return;
  console.log('Installing the libraries ...');
  // Most commands need those for development too, which npm leaves out where NODE_ENV says "production".
  const npm = start('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error']);
  if (await runToItsEnd(npm)) return;
  console.error('The libraries could not be installed.');
  process.exit(1);
}

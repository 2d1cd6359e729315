// What the commands of package.json share: the libraries, the browser build and a browser to test with.
// Plain JavaScript without packages, since it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { basename, delimiter, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { loadSharedScriptLater } from './sharedScript.mjs';
import { writeTexts } from './texts.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));
const stamps = join(root, '.cache');

/** Runs a command to its end, its output shown as it comes; answers whether it succeeded. */
export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  return status === 0;
}

/** Runs a command beside others; its output is kept together. */
export function runAside(command, args, options = {}) {
  return new Promise((done) => {
    const child = spawn(command, args, { cwd: root, stdio: ['ignore', 'pipe', 'pipe'], ...options });
    let output = '';
    child.stdout.on('data', (part) => {
      output += part;
    });
    child.stderr.on('data', (part) => {
      output += part;
    });
    child.on('error', (error) => done({ passed: false, output: `${output}${error.message}\n` }));
    child.on('close', (code) => done({ passed: code === 0, output }));
  });
}

/** A program that a package brings. */
export const tool = (name) => join(root, 'node_modules', '.bin', name);

function stampOf(name) {
  const file = join(stamps, name);
  return existsSync(file) ? readFileSync(file, 'utf8') : '';
}

function setStamp(name, value) {
  mkdirSync(stamps, { recursive: true });
  writeFileSync(join(stamps, name), value);
}

const packagesOf = (lockFile) => JSON.parse(readFileSync(join(root, lockFile), 'utf8')).packages;

/** Whether each library is there as the lock file names it; optional ones may be for other machines. */
function hasLibraries() {
  const list = join('node_modules', '.package-lock.json');
  if (!existsSync(join(root, list))) return false;
  const installed = packagesOf(list);
  return Object.entries(packagesOf('package-lock.json')).every(
    ([place, { version, optional }]) => !place || optional || installed[place]?.version === version,
  );
}

export function installLibraries() {
  if (hasLibraries()) return;
  console.log('Installing the libraries ...');
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])) return;
  console.error('The libraries could not be installed.');
  process.exit(1);
}

const sources = [
  'index.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'public',
  'src',
];

/** Settings beside the environment. Only a build that is to be taken into service holds them. */
const settingsFiles = ['.env', '.env.local', '.env.production', '.env.production.local'];

function* filesBelow(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) {
    yield path;
    return;
  }
  for (const name of readdirSync(path).sort()) yield* filesBelow(join(path, name));
}

function stampFor({ forService }) {
  const hash = createHash('sha256');
  for (const source of forService ? [...sources, ...settingsFiles] : sources) {
    for (const file of filesBelow(join(root, source))) {
      if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file));
    }
  }
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  return hash.update(JSON.stringify(settings.sort())).digest('hex');
}

const surroundings = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Arguments and surroundings of a build that asks nothing, reports nothing and holds no settings of this checkout. */
export const exportOf = (platforms, folder, ...options) => [
  tool('expo'),
  [
    'export',
    ...platforms.flatMap((platform) => ['--platform', platform]),
    ...options,
    '--output-dir',
    folder,
  ],
  { env: { ...surroundings, EXPO_NO_DOTENV: '1' } },
];

/** Runs a build unless its last one stands there and the sources are the same. */
async function buildOnce(name, proof, [command, args, options], { forService = false } = {}) {
  const wanted = stampFor({ forService });
  if (existsSync(join(root, proof)) && stampOf(name) === wanted)
    return { passed: true, output: `The ${name} build is up to date.\n` };
  const result = await runAside(command, args, forService ? { env: surroundings } : options);
  if (result.passed) setStamp(name, wanted);
  return result;
}

/** Builds the browser application and its texts into `dist/`; for service with the settings of the `.env` files. */
export async function buildBrowserApplication(purpose) {
  const result = await buildOnce('browser', 'dist/index.html', exportOf(['web'], 'dist'), purpose);
  if (!result.passed) return result;
  loadSharedScriptLater(join(root, 'dist'));
  writeTexts(join(root, 'dist', 'locales'));
  return result;
}

const phoneScripts = '.cache/phone-scripts';

/** Builds the phones' scripts as text, which the scenarios play in Node.js. */
export const buildPhoneScripts = () =>
  buildOnce(
    'phone',
    join(phoneScripts, 'metadata.json'),
    exportOf(['android', 'ios'], phoneScripts, '--no-bytecode'),
  );

/** Has no window of its own: scenarios take half the time in it. */
const headlessShell = 'chromium-headless-shell';

const browserNames = [
  headlessShell,
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const browserPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

/** The Chromium to test with: the one that CHROMIUM_PATH names, else one on the PATH or in its usual place. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return resolve(process.env.CHROMIUM_PATH);
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = browserNames.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...onPath, ...browserPlaces].find((file) => existsSync(file));
}

const isAdministrator = process.getuid?.() === 0;

function systemPackages(...words) {
  const [command, ...args] = [...(isAdministrator ? [] : ['sudo']), 'apt-get', '-qq', ...words];
  return run(command, args, { stdio: ['ignore', 'ignore', 'inherit'] });
}

/** Whoever may install packages without being asked gets the quicker browser beside another one; all others read of it. */
function preferHeadlessShell() {
  if (process.env.CHROMIUM_PATH || basename(findChromium()) === headlessShell) return;
  if (isAdministrator && systemPackages('install', '-y', headlessShell)) return;
  console.log(
    `The scenarios take half the time with ${headlessShell}: install it, or name it in CHROMIUM_PATH.`,
  );
}

/** Installs Chromium from the system's packages where none is found. */
export function installChromium() {
  if (findChromium()) return preferHeadlessShell();
  console.log('Installing Chromium ...');
  systemPackages('update');
  for (const name of [headlessShell, 'chromium']) {
    if (systemPackages('install', '-y', name) && findChromium()) return;
  }
  console.error('No Chromium was found. Install it, or name it in CHROMIUM_PATH.');
  process.exit(1);
}

// What the commands of package.json share: the libraries, the browser build and a browser to test with.
// Plain JavaScript without packages, since it runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, delimiter, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { finishPage } from './page.mjs';
import { writeTexts } from './texts.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));
const cache = join(root, '.cache');

/** The browser application as this checkout tries it. What is to be taken into service stands in `dist/`. */
export const browserApplication = join(cache, 'browser-application');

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
  // Most commands need those for development too, which npm leaves out where NODE_ENV says "production".
  if (run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'])) return;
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
  'scripts/page.mjs',
  'src',
];

function* filesBelow(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) {
    yield path;
    return;
  }
  for (const name of readdirSync(path).sort()) yield* filesBelow(join(path, name));
}

/** Stands for all that a build is made from. */
function stampOfSources() {
  const hash = createHash('sha256');
  for (const source of sources) {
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

/** Stands in a folder that was built, with what it was built from. */
const STAMP = 'built-from';

/** Builds aside, and puts the folder in its place once it is whole: what a broken build leaves behind is never used. */
async function build(folder, platforms, { options = [], takesSettings = false, finish = () => {} }) {
  const draft = join(cache, 'drafts', basename(folder));
  const [command, args, { env }] = exportOf(platforms, draft, ...options);
  const { passed, output } = await runAside(command, args, { env: takesSettings ? surroundings : env });
  if (passed) {
    finish(draft);
    // First goes what the rest is known by: half a folder must not pass for a whole one either.
    for (const name of [STAMP, 'index.html', ''])
      rmSync(join(folder, name), { recursive: true, force: true });
    renameSync(draft, folder);
  }
  return { passed, output: output.replaceAll(draft, folder) };
}

/** Builds for this checkout alone, unless its last build was made from the same sources. */
async function buildOnce(folder, platforms, { finish = () => {}, ...options }) {
  const wanted = stampOfSources();
  const last = join(folder, STAMP);
  if (existsSync(last) && readFileSync(last, 'utf8') === wanted)
    return { passed: true, output: `${relative(root, folder)} is up to date.\n` };
  return build(folder, platforms, {
    ...options,
    finish(draft) {
      finish(draft);
      writeFileSync(join(draft, STAMP), wanted);
    },
  });
}

/** Builds the browser application that this checkout runs and tests. */
export const buildBrowserApplication = () => buildOnce(browserApplication, ['web'], { finish: finishPage });

/** Builds the browser application that is to be taken into service: with the settings of `.env`, and with its texts. */
export const buildForService = () =>
  build(join(root, 'dist'), ['web'], {
    takesSettings: true,
    finish(draft) {
      finishPage(draft);
      writeTexts(join(draft, 'locales'));
    },
  });

/** Builds the phones' scripts as text, which the scenarios play in Node.js. */
export const buildPhoneScripts = () =>
  buildOnce(join(cache, 'phone-scripts'), ['android', 'ios'], { options: ['--no-bytecode'] });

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

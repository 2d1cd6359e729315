// The application as its commands build it: for this checkout to run and try, and for service.
// Plain JavaScript without packages, since it runs before anything is installed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import { finishPage } from './page.mjs';
import { root, runAside, surroundings, tool } from './run.mjs';
import { writeTexts } from './texts.mjs';

const cache = join(root, '.cache');

/** The browser application as this checkout tries it. What is to be taken into service stands in `dist/`. */
export const browserApplication = join(cache, 'browser-application');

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
  return hash.digest('hex');
}

/** Has a build ask nothing and report nothing. */
const quietly = { CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Arguments and surroundings of a build that holds no settings, neither those of `.env` nor the terminal's. */
export const exportOf = (platforms, folder, ...options) => [
  tool('expo'),
  [
    'export',
    ...platforms.flatMap((platform) => ['--platform', platform]),
    ...options,
    '--output-dir',
    folder,
  ],
  { env: { ...surroundings(), ...quietly, EXPO_NO_DOTENV: '1' } },
];

/** Stands in a folder that was built, with what it was built from. */
const STAMP = 'built-from';

/** Builds aside, and puts the folder in its place once it is whole: what a broken build leaves behind is never used. */
async function build(folder, platforms, { options = [], takesSettings = false, finish = () => {} }) {
  const draft = join(cache, 'drafts', basename(folder));
  const [command, args, { env }] = exportOf(platforms, draft, ...options);
  const { passed, output } = await runAside(command, args, {
    env: takesSettings ? { ...process.env, ...quietly } : env,
  });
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

/** Builds the browser application that is to be taken into service: with its settings and its texts. */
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

/** Whether what makes the phones' bytecode runs here: for Linux it is made for one kind of processor only. */
export const hasPhoneCompiler = process.platform !== 'linux' || process.arch === 'x64';

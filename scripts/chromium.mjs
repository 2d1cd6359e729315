// The browser that the scenarios are played in. Plain JavaScript without packages until they are installed.
import { readFileSync, realpathSync, statSync } from 'node:fs';
import { basename, delimiter, join, resolve } from 'node:path';
import { run, tool } from './run.mjs';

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

/** In bytes. Browsers needn't be read. */
const LONGEST_SCRIPT = 100_000;

/** What stands at a place: the file that links lead to, and its text if it can be a script. */
function lookAt(place) {
  try {
    const file = realpathSync(place);
    return { file, script: statSync(file).size < LONGEST_SCRIPT ? readFileSync(file, 'utf8') : '' };
  } catch {
    return undefined;
  }
}

/** A snap can't write the profile that it is given. Links to one lead to the program `snap`; Ubuntu has a script that starts one. */
const isSnap = ({ file, script }) => /\/snap(\/|$)/.test(file) || script.includes('/snap/bin/');

/** The Chromium that CHROMIUM_PATH names, else one on the PATH or in its usual place. */
export function chooseChromium({ CHROMIUM_PATH = '', PATH = '' }, look) {
  if (CHROMIUM_PATH) return resolve(CHROMIUM_PATH);
  const folders = PATH.split(delimiter);
  const onPath = browserNames.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...onPath, ...browserPlaces].find((place) => {
    const found = look(place);
    return found && !isSnap(found);
  });
}

/** The Chromium to test with. Where there is none, Playwright takes the one that it has fetched itself. */
export const findChromium = () => chooseChromium(process.env, lookAt);

/** Others would be asked for a password. */
const installsPackages = process.getuid?.() === 0;

const aptGet = (...words) => run('apt-get', ['-qq', ...words], { stdio: ['ignore', 'ignore', 'inherit'] });

/** Whoever may install packages gets the quicker browser beside another one; all others read of it. */
function preferHeadlessShell() {
  if (process.env.CHROMIUM_PATH || basename(findChromium()) === headlessShell) return;
  if (installsPackages && aptGet('install', '-y', headlessShell)) return;
  console.log(
    `The scenarios take half the time with ${headlessShell}: install it, or name it in CHROMIUM_PATH.`,
  );
}

/** Answers whether the system has a Chromium now. */
function installPackage() {
  if (!installsPackages) return false;
  console.log('Installing Chromium ...');
  aptGet('update');
  return [headlessShell, 'chromium'].some((name) => aptGet('install', '-y', name) && findChromium());
}

/** Whether the browser starts; one that was fetched may lack libraries of the system. */
async function opens() {
  const { chromium } = await import('@playwright/test');
  try {
    const browser = await chromium.launch({ executablePath: findChromium() });
    await browser.close();
    return true;
  } catch (error) {
    console.error(error.message);
    return false;
  }
}

/** Finds a browser to test with, or installs one; answers whether there is one that opens. */
export function prepareChromium() {
  if (findChromium()) preferHeadlessShell();
  // Playwright fetches its own only once.
  else if (!installPackage()) run(tool('playwright'), ['install', headlessShell]);
  return opens();
}

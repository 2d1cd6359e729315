import { expect, test } from 'vitest';
import { chooseChromium } from './chromium.mjs';

const shell = '/usr/bin/chromium-headless-shell';
const chrome = '/usr/bin/google-chrome';
const macChrome = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

type Files = Record<string, ReturnType<typeof browser>>;

const browser = (file: string) => ({ file, script: '' });
const snap = browser('/usr/bin/snap');
const scriptThatStarts = (file: string) => ({
  file: '/usr/bin/chromium-browser',
  script: `#!/bin/sh\nexec ${file} "$@"\n`,
});

test.each([
  [
    'Debian with the quicker browser, wherever it stands on the PATH',
    { '/usr/local/bin/chromium': browser('/opt/chromium/chrome'), [shell]: browser(shell) },
    shell,
  ],
  [
    'Debian with a script that starts the browser',
    { '/usr/bin/chromium-browser': scriptThatStarts('/usr/lib/chromium/chromium') },
    '/usr/bin/chromium-browser',
  ],
  ['macOS', { [macChrome]: browser(macChrome) }, macChrome],
  [
    'Ubuntu with the script that starts a snap',
    { '/usr/bin/chromium-browser': scriptThatStarts('/snap/bin/chromium') },
  ],
  ['Ubuntu with a snap', { '/snap/bin/chromium': snap }],
  [
    'Fedora with a link to a file of a snap',
    { '/usr/bin/chromium': browser('/var/lib/snapd/snap/chromium/3000/chrome') },
  ],
  [
    'Ubuntu with a snap and Chrome',
    { '/snap/bin/chromium': snap, [chrome]: browser('/opt/google/chrome/google-chrome') },
    chrome,
  ],
  ['a machine without any', {}],
])('the Chromium to test with on %s', (_, files: Files, chosen?: string) => {
  const PATH = '/usr/local/bin:/usr/bin:/snap/bin';
  const look = (place: string) => files[place];
  expect(chooseChromium({ PATH }, look)).toBe(chosen);
  expect(chooseChromium({ PATH, CHROMIUM_PATH: '/snap/bin/chromium' }, look)).toBe('/snap/bin/chromium');
});

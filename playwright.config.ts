/*
 * Runs the scenarios in `e2e` on a touch screen of a phone's size, with Cairo's time and position,
 * a fake camera and the permissions for both already granted.
 */
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { defineConfig } from '@playwright/test';

/** The browser of this machine: `CHROMIUM_PATH`, else the first known name on PATH, else Playwright's own. */
function findChromium() {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  // Names come before folders: with `/a` and `/b` on PATH, `/b/chromium` is tried before
  // `/a/chromium-browser`.
  const candidates = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  // A path from the environment is taken without looking whether it exists; `undefined` leaves the
  // choice to Playwright.
  return process.env.CHROMIUM_PATH ?? candidates.find((path) => existsSync(path));
}

export default defineConfig({
  testDir: 'e2e',
  outputDir: '.cache/scenarios',
  fullyParallel: true,
  workers: 6,
  retries: 0,
  timeout: 30_000,
  expect: { timeout: 7_000 },
  reporter: 'list',
  use: {
    actionTimeout: 7_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 2,
    locale: 'en-US',
    timezoneId: 'Africa/Cairo',
    geolocation: { latitude: 30.05, longitude: 31.25, accuracy: 10 },
    permissions: ['geolocation', 'camera'],
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
    },
  },
});

import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import type { Places } from './e2e/fixtures';
import { findChromium } from './scripts/chromium.mjs';

const { DIST, PHONE_SCRIPTS } = process.env;

const cores = availableParallelism();

/** Who tries a browser build of one's own tries phones only with scripts of one's own. */
const hasPhones = !DIST || PHONE_SCRIPTS !== undefined;

export default defineConfig<object, Places>({
  testDir: 'e2e',
  globalSetup: './scripts/scenarios.mjs',
  // Node.js loads these as they are: from 22 on it fails on what Playwright makes of them.
  build: { external: ['**/scripts/*.mjs'] },
  // Runs on a build of one's own keep their traces beside it.
  outputDir: DIST ? `${DIST}-traces` : '.cache/scenarios',
  fullyParallel: true,
  // A browser keeps a core busy; phones wait a good deal, and play beside the browsers.
  workers: Math.ceil(cores * 1.75),
  retries: 0,
  // Long enough for a machine with much else to do; who waits in vain waits longer.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  projects: [
    { name: 'browser', use: { place: 'browser' }, workers: cores },
    ...(hasPhones
      ? [
          // All other scenarios come by these places too, and an iPhone by each of them.
          { name: 'android', use: { place: 'android' as const }, testIgnore: /accessibility/ },
          { name: 'ios', use: { place: 'ios' as const }, grep: /@ios/ },
        ]
      : []),
  ],
  use: {
    actionTimeout: 20_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 1,
    locale: 'en-US',
    timezoneId: 'Africa/Cairo',
    geolocation: { latitude: 30.05, longitude: 31.25, accuracy: 10 },
    permissions: ['geolocation', 'camera'],
    reducedMotion: 'reduce',
    // `e2e/fixtures.ts` sets back what outlasts a scenario.
    reuseContext: true,
    // A failure tells its steps, its error and the texts in view; pictures of every step would cost a tenth of the time.
    trace: { mode: 'retain-on-failure', screenshots: false, snapshots: false },
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        // Fewer processes have less to tell each other.
        '--in-process-gpu',
        '--enable-features=NetworkServiceInProcess2',
        // No page lives long enough for optimized code to pay.
        '--js-flags=--no-opt --no-maglev --single-threaded-gc',
      ],
    },
  },
});

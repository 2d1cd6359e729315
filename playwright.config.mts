import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/prepare.mjs';

export default defineConfig({
  testDir: 'e2e',
  // Runs on a build of one's own keep their traces beside it.
  outputDir: process.env.DIST ? `${process.env.DIST}-traces` : '.cache/scenarios',
  fullyParallel: true,
  workers: 6,
  retries: 0,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    actionTimeout: 10_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 1,
    locale: 'en-US',
    timezoneId: 'Africa/Cairo',
    geolocation: { latitude: 30.05, longitude: 31.25, accuracy: 10 },
    permissions: ['geolocation', 'camera'],
    trace: { mode: 'retain-on-failure', screenshots: false },
    launchOptions: {
      executablePath: findChromium(),
      args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
    },
  },
});

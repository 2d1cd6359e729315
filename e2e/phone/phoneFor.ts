import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expo } from '../../app.config.js';
import type { Service } from '../../service/start';
import { Phone, type Platform } from './phone';

/** Where the phones' scripts were built, as text instead of bytecode. */
const folder = process.env.PHONE_SCRIPTS ?? '.cache/phone-scripts';

function scriptFor(platform: Platform) {
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  return join(folder, fileMetadata[platform].bundle);
}

/** A phone with the application on it, set to talk to this service. */
export function phoneFor({ url, company }: Service, platform: Platform, startAt: Date) {
  // The engine shares the time zone of the process.
  process.env.TZ = company.timeZone;
  const extra = { ...expo.extra, apiUrl: url, demoUrl: `${url}/demo`, localesUrl: `${url}/locales` };
  return new Phone({
    platform,
    script: scriptFor(platform),
    configuration: { ...expo, extra },
    startAt,
  });
}

// Writes the names of the countries for phones, whose script engine knows none: `npx tsx scripts/regionNames.ts`.
import { writeFileSync } from 'node:fs';
import { DIAL_CODES } from '@/foundation/dialCodes';
import { languages } from './texts.mjs';

const root = new URL('..', import.meta.url);

const namesIn = (language: string) => {
  const names = new Intl.DisplayNames([language], { type: 'region' });
  const codes = Object.keys(DIAL_CODES).map((code) => code.toUpperCase());
  return Object.fromEntries(codes.map((code) => [code, names.of(code)]));
};

const table = Object.fromEntries(languages.map((language) => [language, namesIn(language)]));
writeFileSync(new URL('src/platform/phone/regionNames.json', root), `${JSON.stringify(table)}\n`);

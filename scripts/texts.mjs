// The texts of the application: `locales/` has one table a feature, each key with its five languages. What is served
// is one file a language, made of all tables. Plain JavaScript, since builds use it before anything is installed.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const tablesFolder = fileURLToPath(new URL('../locales', import.meta.url));

/** The languages that people can choose. */
export const languages = ['en-US', 'ar-EG', 'ur-PK', 'bn-BD', 'hi-IN'];

/** @typedef {Record<string, Record<string, string>>} Table by key, then by language */

/** @returns {{ feature: string, table: Table }[]} */
export function readTables(folder = tablesFolder) {
  const files = readdirSync(folder).filter((name) => name.endsWith('.json'));
  return files.sort().map((name) => {
    try {
      return {
        feature: basename(name, '.json'),
        table: JSON.parse(readFileSync(join(folder, name), 'utf8')),
      };
    } catch (error) {
      throw new Error(`locales/${name} can't be read: ${error instanceof Error ? error.message : error}`);
    }
  });
}

/**
 * The served files by language, keys in order.
 * @returns {Record<string, Record<string, string>>}
 */
export function textsByLanguage(folder = tablesFolder) {
  const rows = readTables(folder).flatMap(({ table }) => Object.entries(table));
  rows.sort(([one], [other]) => (one < other ? -1 : 1));
  const textsIn = (/** @type {string} */ language) => rows.map(([key, texts]) => [key, texts[language]]);
  return Object.fromEntries(languages.map((language) => [language, Object.fromEntries(textsIn(language))]));
}

/** Writes `LANGUAGE/translation.json` for every language into a folder. */
export function writeTexts(target) {
  for (const [language, texts] of Object.entries(textsByLanguage())) {
    mkdirSync(join(target, language), { recursive: true });
    writeFileSync(join(target, language, 'translation.json'), JSON.stringify(texts));
  }
}

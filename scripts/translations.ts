import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { runtimeKeys } from './runtimeKeys';
import { usedKeys } from './translationKeys';

const folder = fileURLToPath(new URL('../locales/', import.meta.url));

type Texts = Record<string, string>;

const readTexts = (language: string): Texts =>
  JSON.parse(readFileSync(`${folder}${language}/translation.json`, 'utf8'));

const placeholdersOf = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort().join();

/** Letters of a neighbour's alphabet look right and are wrong; digits are 0 to 9 everywhere. */
const strangeLetters: Record<string, RegExp> = {
  'ar-EG': /[یکہےٹڈڑ]/,
  'ur-PK': /[يكهىة]/,
  'hi-IN': /ँ|(?<![डढ])़/,
};
const strangeDigits = /(?![0-9])\p{Decimal_Number}/u;

/** What is wrong with the translation files, one line for each finding. */
export function checkTranslations() {
  const files = Object.fromEntries(readdirSync(folder).map((language) => [language, readTexts(language)]));
  const used = usedKeys();
  for (const text of runtimeKeys) used.set(text, 'scripts/runtimeKeys.ts');

  const translated = new Set(Object.values(files).flatMap(Object.keys));
  const faults: string[] = [];
  for (const [language, texts] of Object.entries(files)) {
    const report = (key: string, fault: string) =>
      faults.push(`${language}: ${JSON.stringify(key)} ${fault}`);

    for (const [key, file] of used) {
      if (!texts[key]) report(key, `is missing (${file})`);
    }
    for (const key of translated) {
      const text = texts[key];
      if (!text && !used.has(key)) report(key, 'stands only in other languages');
      if (text && placeholdersOf(text) !== placeholdersOf(files['en-US']?.[key] ?? '')) {
        report(key, 'has other placeholders than in English');
      }
      if (text && (strangeDigits.test(text) || strangeLetters[language]?.test(text))) {
        report(key, `is written with the letters of another language: ${text}`);
      }
    }
  }

  return { languages: Object.keys(files), faults, unused: [...translated].filter((key) => !used.has(key)) };
}

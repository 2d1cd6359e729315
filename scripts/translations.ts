import { readFileSync } from 'node:fs';
import { parseExpression } from '@babel/parser';
import { notificationNames } from '../service/notifications/settings';
import { kindNames } from '../service/requests/kinds';
import { languages, readTables, type Table, tablesFolder } from './texts.mjs';
import { usedKeys } from './translationKeys';

const dayStatuses = ['absent', 'leave', 'holiday', 'day off', 'minor tardiness', 'major tardiness'];
const requestStatuses = ['pending', 'accepted', 'rejected'];
const penaltyNames = ['Absence', 'Late', 'Salary'];
const penaltyTexts = ['from annual', 'from salary', 'quantity', 'quantity_unit'];
const subscriptionPeriods = ['monthly', 'quarterly', 'anually'];
const halves = ['1st_half', '2nd_half', 'first_half', 'second_half'];

/** What the service sends by name. No source writes these where they are looked up: as they come or in small letters. */
const serviceNames = [
  'Employee',
  'Office',
  ...dayStatuses,
  ...requestStatuses,
  ...penaltyNames.flatMap((name) => [name, name.toLowerCase()]),
  ...penaltyTexts,
  ...notificationNames,
  ...subscriptionPeriods,
  ...halves,
  ...kindNames.flatMap((name) => [name, name.toLowerCase()]),
];

const placeholdersOf = (text: string) => [...new Set(text.match(/\{\{\w+\}\}/g))].sort().join();

/** Letters of a neighbour's alphabet look right and are wrong; digits are 0 to 9 everywhere. */
const strangeLetters: Record<string, RegExp> = {
  'ar-EG': /[یکہےٹڈڑ]/,
  'ur-PK': /[يكهىة]/,
  'hi-IN': /ँ|(?<![डढ])़/,
};
const strangeDigits = /(?![0-9])\p{Decimal_Number}/u;

/** What is wrong with the texts of one key. */
function faultsOf(texts: Record<string, string>) {
  const missing = languages.filter((language) => !texts[language]).map((language) => `has no ${language}`);
  const found = Object.entries(texts).flatMap(([language, text]) => [
    !languages.includes(language) && `has a language that nobody can choose: ${language}`,
    placeholdersOf(text) !== placeholdersOf(texts['en-US'] ?? '') &&
      `has other placeholders in ${language} than in English`,
    (strangeDigits.test(text) || strangeLetters[language]?.test(text)) &&
      `is written with the letters of another language in ${language}: ${text}`,
  ]);
  return [...missing, ...found.filter((fault) => typeof fault === 'string')];
}

/** Keys that a table names twice; reading it keeps only the last. */
export function repeatedKeys(source: string) {
  const table = parseExpression(source);
  const rows = table.type === 'ObjectExpression' ? table.properties : [];
  const keys = rows.flatMap((row) =>
    row.type === 'ObjectProperty' && row.key.type === 'StringLiteral' ? row.key.value : [],
  );
  return keys.filter((key, place) => keys.indexOf(key) < place);
}

interface Checked {
  tables: { feature: string; table: Table }[];
  /** The keys that the application looks up, with a file that does. */
  used: Map<string, string>;
}

/** What is wrong with the tables of texts, one line for each finding, and the keys that nothing looks up. */
export function findFaults({ tables, used }: Checked) {
  const faults: string[] = [];
  const known = new Map<string, { file: string; texts: string }>();
  const unused: string[] = [];

  for (const { feature, table } of tables) {
    const file = `locales/${feature}.json`;
    for (const [key, texts] of Object.entries(table)) {
      const name = `${file}: ${JSON.stringify(key)}`;
      for (const fault of faultsOf(texts)) faults.push(`${name} ${fault}`);

      const written = JSON.stringify(languages.map((language) => texts[language]));
      const other = known.get(key);
      if (other && other.texts !== written) faults.push(`${name} has other texts in ${other.file}`);
      known.set(key, { file, texts: written });

      // What the service sends is looked up as it comes, so no source names it.
      if (feature !== 'service' && !used.has(key)) unused.push(`${name} is no longer used`);
    }
  }
  for (const [key, source] of used) {
    if (!known.has(key)) faults.push(`${source}: ${JSON.stringify(key)} stands in no table of locales/`);
  }
  return { faults, unused };
}

export function checkTranslations() {
  const used = usedKeys();
  for (const name of serviceNames) used.set(name, 'the service');
  const tables = readTables();
  const { faults, unused } = findFaults({ tables, used });
  const repeated = tables.flatMap(({ feature }) =>
    repeatedKeys(readFileSync(`${tablesFolder}/${feature}.json`, 'utf8')).map(
      (key) => `locales/${feature}.json: ${JSON.stringify(key)} stands there twice`,
    ),
  );
  return { faults: [...repeated, ...faults], unused };
}

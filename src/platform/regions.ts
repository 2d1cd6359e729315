import names from './phone/regionNames.json';

const languages: Record<string, Record<string, string> | undefined> = names;

/** Names countries in a language by their ISO codes in capitals; nothing for an unknown one. */
export function regionNamesIn(language: string): (code: string) => string | undefined {
  const known = languages[language] ?? languages['en-US'];
  return (code) => known?.[code];
}

import { DIAL_CODES } from '@/foundation/dialCodes';
import { searchFor } from '@/foundation/searchFor';
import { regionNamesIn } from '@/platform/regions';

export interface Country {
  /** ISO code in lower case. */
  code: string;
  name: string;
  dialCode: string;
}

/** All countries with a calling code, in the order of the language. */
export function countriesIn(language: string): Country[] {
  const nameOf = regionNamesIn(language);
  // For each `localeCompare` phones would make another one, which takes seconds.
  const { compare } = new Intl.Collator(language);
  return Object.entries(DIAL_CODES)
    .map(([code, dialCode]) => ({
      code,
      dialCode,
      name: nameOf(code.toUpperCase()) ?? code.toUpperCase(),
    }))
    .sort((one, other) => compare(one.name, other.name));
}

/** Countries whose name, ISO code or calling code begins or, for names, goes on with the text. */
export function searchCountries(countries: readonly Country[], text: string) {
  const isFound = searchFor(text);
  const sought = text.trim().toLowerCase();
  const digits = sought.replace(/\D/g, '');
  return countries.filter(
    ({ code, name, dialCode }) =>
      isFound(name) || code === sought || (digits !== '' && dialCode.replace(/\D/g, '').startsWith(digits)),
  );
}

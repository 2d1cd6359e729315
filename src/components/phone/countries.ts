import { DIAL_CODES } from '../../foundation/dialCodes';

export interface Country {
  /** ISO code in lower case. */
  code: string;
  name: string;
  dialCode: string;
}

/** Names the countries in a language where the device can, else by their codes. */
function namesIn(language: string) {
  if (typeof Intl === 'undefined' || !Intl.DisplayNames) return undefined;
  return new Intl.DisplayNames([language], { type: 'region' });
}

/** All countries with a calling code, in the order of the language. */
export function countriesIn(language: string): Country[] {
  const names = namesIn(language);
  return Object.entries(DIAL_CODES)
    .map(([code, dialCode]) => ({
      code,
      dialCode,
      name: names?.of(code.toUpperCase()) ?? code.toUpperCase(),
    }))
    .sort((one, other) => one.name.localeCompare(other.name, language));
}

/** Countries whose name, ISO code or calling code begins or, for names, goes on with the text. */
export function searchCountries(countries: readonly Country[], text: string) {
  const sought = text.trim().toLowerCase();
  const digits = sought.replace(/\D/g, '');
  return countries.filter(
    ({ code, name, dialCode }) =>
      name.toLowerCase().includes(sought) ||
      code === sought ||
      (digits !== '' && dialCode.replace(/\D/g, '').startsWith(digits)),
  );
}

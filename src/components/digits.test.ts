import { expect, test } from 'vitest';
import { typedText } from './digits';

test.each([
  ['٠٢', 'number-pad', '02'],
  ['۱٫۵', 'decimal-pad', '1.5'],
  ['২,২৫', 'numeric', '2.25'],
  ['१.५', 'decimal-pad', '1.5'],
  ['غرفة ١٢, ب', 'default', 'غرفة ١٢, ب'],
  ['١٢', undefined, '١٢'],
])('%s typed on a keyboard "%s" is %s', (text, keyboard, typed) => {
  expect(typedText(text, keyboard)).toBe(typed);
});

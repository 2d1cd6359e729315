import { expect, test } from 'vitest';
import { typedOn } from './keyboard';

test.each([
  ['number-pad', '٠٢', '02'],
  ['decimal-pad', '1,500', '1,500'],
  ['decimal-pad', '۱٫۵', '1٫5'],
  ['numeric', '২,২৫', '2,25'],
  ['default', 'غرفة ١٢, ب', 'غرفة ١٢, ب'],
  [undefined, '١٢', '١٢'],
])('on a keyboard "%s", %s is kept as %s', (keyboard, text, typed) => {
  expect(typedOn(keyboard, text)).toBe(typed);
});

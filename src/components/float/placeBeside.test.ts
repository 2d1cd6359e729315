import { expect, test } from 'vitest';
import { placeBeside } from './placeBeside';

const phone = { width: 400, height: 800 };

test.each([
  [
    'under it, from its start',
    { x: 20, y: 50 },
    false,
    { start: 20, top: 96, maxHeight: 694, maxWidth: 370 },
  ],
  [
    'from its end where that is nearer',
    { x: 340, y: 50 },
    false,
    { end: 20, top: 96, maxHeight: 694, maxWidth: 370 },
  ],
  [
    'above it in the lower half',
    { x: 20, y: 700 },
    false,
    { start: 20, bottom: 106, maxHeight: 684, maxWidth: 370 },
  ],
  ['mirrored', { x: 20, y: 50 }, true, { end: 20, top: 96, maxHeight: 694, maxWidth: 370 }],
  [
    'never against the edge of the window',
    { x: -5, y: 50 },
    false,
    { start: 10, top: 96, maxHeight: 694, maxWidth: 380 },
  ],
])('a popover stands %s', (_, corner, rightToLeft, place) => {
  expect(placeBeside({ ...corner, width: 40, height: 40 }, phone, rightToLeft)).toEqual(place);
});

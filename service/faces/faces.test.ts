/*
 * Tries recognition on the JPEG pictures beside this test, each serving both as a known face and
 * as the photo taken.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { recognise } from './faces';

const faces = readdirSync(import.meta.dirname)
  .filter((name) => name.endsWith('.jpg'))
  .map((name) => {
    const content = readFileSync(`${import.meta.dirname}/${name}`);
    return { name, picture: { id: name, key: name, name, type: 'image/jpeg', content } };
  });

/** The same picture in another file, as after a camera has photographed it. */
const photoOf = ({ picture }: (typeof faces)[number]) => Buffer.concat([picture.content, Buffer.from([0])]);

// The added byte rules out the shortcut for equal files, so likeness decides; once the own picture
// is gone, all others must stay below the threshold.
test.each(faces)('$name is told from all others, and unknown without a picture', (face) => {
  expect(recognise(photoOf(face), faces)).toBe(face);
  expect(
    recognise(
      photoOf(face),
      faces.filter((other) => other !== face),
    ),
  ).toBeUndefined();
});

// Neither begins with the JPEG mark, so no likeness is computed.
test('what is no photo shows nobody', () => {
  expect(recognise(Buffer.alloc(0), faces)).toBeUndefined();
  expect(recognise(Buffer.from('a video'), faces)).toBeUndefined();
});

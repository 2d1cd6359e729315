import type { Company } from '../service/company';
import type { ChosenFile } from './device';

/** Fields side by side, each as large as the blocks that a photo is made of. */
const SIDE = 12;

const part = (marker: number, ...bytes: number[]) => [0xff, marker, 0, bytes.length + 2, ...bytes];

/** The bits of a brightness, told by its difference to the one before. */
function bitsOf(difference: number) {
  const length = difference === 0 ? 0 : Math.floor(Math.log2(Math.abs(difference))) + 1;
  const value = difference < 0 ? difference + 2 ** length - 1 : difference;
  const digits = length > 0 ? value.toString(2).padStart(length, '0') : '';
  // Nothing else happens within a field: a single 0 ends it.
  return `${length.toString(2).padStart(4, '0')}${digits}0`;
}

/** A photo of grey fields, as plain as the format allows. */
function photoOf(shades: number[]): Buffer {
  const bits = shades.map((shade, place) => bitsOf(shade - (shades[place - 1] ?? 0))).join('');
  const bytes = bits.match(/.{1,8}/g) ?? [];
  const size = SIDE * 8;
  return Buffer.from([
    ...[0xff, 0xd8],
    ...part(0xdb, 0, ...Array(64).fill(8)),
    ...part(0xc0, 8, 0, size, 0, size, 1, 1, 0x11, 0),
    ...part(0xc4, 0, 0, 0, 0, 9, ...Array(12).fill(0), 0, 1, 2, 3, 4, 5, 6, 7, 8),
    ...part(0xc4, 0x10, 1, ...Array(15).fill(0), 0),
    ...part(0xda, 1, 1, 0, 0, 63, 0),
    ...bytes.flatMap((byte) => (byte === '11111111' ? [0xff, 0] : [Number.parseInt(byte.padEnd(8, '1'), 2)])),
    ...[0xff, 0xd9],
  ]);
}

/** What a camera sees of somebody: the same for each number, and like no other. */
export function faceOf(number: number | string): ChosenFile {
  let state = Number(number) + 1;
  const shades = Array.from({ length: SIDE * SIDE }, () => {
    state = (state * 48_271) % 2_147_483_647;
    return ((state >> 8) % 200) - 100;
  });
  return { name: `${number}.jpg`, mimeType: 'image/jpeg', buffer: photoOf(shades) };
}

/** The service knows these people by their pictures. */
export function introduce(company: Company, ids: string[]) {
  for (const id of ids) {
    const { buffer, name, mimeType } = faceOf(id);
    const person = company.person(id);
    if (person) person.pictureId = company.keepFile(buffer, name, mimeType).id;
  }
}

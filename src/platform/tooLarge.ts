import type { PickOptions } from './types';

/** In bytes. */
const MOST = 24_000_000;

/** No request takes the content of this file. */
export class TooLarge extends Error {}

/** What travels as text must be held in memory whole. Other files are for the service to judge. */
export function checkSize(bytes: number, { base64 = true }: PickOptions) {
  if (base64 && bytes > MOST) throw new TooLarge(`The file has ${bytes} bytes`);
}

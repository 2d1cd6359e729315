import { asPicked, chooseFile } from './browser/files';
import { scalePicture } from './browser/pictures';
import { isLargePhoto } from './picture';
import { preparing } from './preparing';
import { checkSize } from './tooLarge';
import type { DocumentOptions, PickedFile, PickOptions } from './types';

export type { PickedFile, UploadFile } from './types';

/** One file; null when the user cancels, a failure when it can't be read. */
export async function pickDocument(options: DocumentOptions = {}): Promise<PickedFile | null> {
  return asWanted(await chooseFile(options.isPicture ? 'image/*' : ''), options);
}

/** The first file of a drop; null when something else was dropped. */
export const fileFromDrop = async (event: DragEvent, options: DocumentOptions = {}) =>
  asWanted(event.dataTransfer?.files[0], options);

/** Whoever may choose pictures only can still drop another file, or ask the browser for all of them. */
async function asWanted(file: File | null | undefined, { isPicture, photos, ...options }: DocumentOptions) {
  if (!file) return null;
  if (isPicture && file.type && !file.type.startsWith('image/')) throw new Error('The file is no picture');
  return preparing(read(file, photos, options), options.into);
}

async function read(file: File, photos: DocumentOptions['photos'], options: PickOptions) {
  const fit = await inSize(file, photos);
  checkSize(fit.size, options);
  return asPicked(fit, options);
}

/** What the browser can't draw goes out as it is. */
const inSize = async (file: File, photos: DocumentOptions['photos']) =>
  photos && isLargePhoto(file.type, file.size) ? scalePicture(file, photos).catch(() => file) : file;

const keepPage = (event: DragEvent) => {
  if (event.dataTransfer?.types.includes('Files')) event.preventDefault();
};

/**
 * Hands over the first file of each drop onto a box of the page; the result ends it. Meanwhile a file dropped beside the
 * box does nothing: the browser would open it and leave the application.
 */
export function acceptDrops(box: unknown, onDrop: (event: DragEvent) => void): () => void {
  if (!(box instanceof HTMLElement)) return () => {};
  const stop = new AbortController();
  const until = { signal: stop.signal };
  window.addEventListener('dragover', keepPage, until);
  window.addEventListener('drop', keepPage, until);
  box.addEventListener('drop', onDrop, until);
  return () => stop.abort();
}

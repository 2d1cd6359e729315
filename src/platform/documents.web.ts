import { asPicked, chooseFile } from './browser/files';
import type { PickedFile, PickOptions } from './types';

export type { PickedFile, UploadFile } from './types';

/** One file of any kind; null when the user cancels, a failure when it can't be read. */
export async function pickDocument(options: PickOptions = {}): Promise<PickedFile | null> {
  const file = await chooseFile();
  return file && asPicked(file, options);
}

/** The first file of a drop; null when something else was dropped. */
export async function fileFromDrop(event: DragEvent, options: PickOptions = {}): Promise<PickedFile | null> {
  const file = event.dataTransfer?.files[0];
  return file ? asPicked(file, options) : null;
}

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

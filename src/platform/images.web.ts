import { requestPhoto } from './browser/camera';
import { asPicked, chooseFile } from './browser/files';
import { scalePicture } from './browser/pictures';
import type { ImageOptions, ImageSource, PickedFile } from './types';

export type { ImageSource } from './types';

/** One picture from the front camera or the album; null when the user cancels, a failure when none can be had. */
export async function pickImage(source: ImageSource, options: ImageOptions): Promise<PickedFile | null> {
  const picture = source === 'camera' ? await requestPhoto(options) : await chooseScaled(options);
  return picture && asPicked(picture, options);
}

async function chooseScaled(options: ImageOptions) {
  const file = await chooseFile('image/*');
  return file && scalePicture(file, options);
}

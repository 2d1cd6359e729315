import { requestPhoto } from './browser/camera';
import { asPicked, chooseFile } from './browser/files';
import { scalePicture } from './browser/pictures';
import { preparing } from './preparing';
import type { ImageOptions, ImageSource, PickedFile } from './types';

export type { ImageSource } from './types';

/** One picture from the camera or the album; null when the user cancels, a failure when none can be had. */
export async function pickImage(source: ImageSource, options: ImageOptions): Promise<PickedFile | null> {
  const isPhoto = source === 'camera';
  const picture = isPhoto ? await requestPhoto(options) : await chooseFile('image/*');
  if (!picture) return null;
  // A photo comes in its final size.
  const scaled = isPhoto ? Promise.resolve(picture) : scalePicture(picture, options);
  const read = scaled.then((file) => asPicked(file, options));
  return preparing(read, options.into);
}

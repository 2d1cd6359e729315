import * as ImagePicker from 'expo-image-picker';
import { allowCamera, savePicture } from './phone/pictures';
import { preparing } from './preparing';
import type { ImageOptions, ImageSource, PickedFile } from './types';

export type { ImageSource } from './types';

/** One picture from the camera or the album; null when the user cancels, a failure when none can be had. */
export async function pickImage(source: ImageSource, options: ImageOptions): Promise<PickedFile | null> {
  const { CameraType } = ImagePicker;
  const { into } = options;
  const answer = launch[source]({
    mediaTypes: 'images',
    allowsEditing: options.crop,
    aspect: [options.maxWidth, options.maxHeight],
    shape: 'oval',
    cameraType: options.isOfThings ? CameraType.back : CameraType.front,
  });
  // The album may close before it has fetched the picture from the cloud.
  const { assets } = await preparing(answer, into);
  const picture = assets?.[0];
  // Its time begins anew, however long somebody has looked for it.
  return picture ? preparing(savePicture(picture, options), into) : null;
}

const launch = {
  album: ImagePicker.launchImageLibraryAsync,
  async camera(options: ImagePicker.ImagePickerOptions) {
    await allowCamera();
    return ImagePicker.launchCameraAsync(options);
  },
};

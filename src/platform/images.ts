import * as ImagePicker from 'expo-image-picker';
import { picking } from './phone/picking';
import { allowCamera, savePicture } from './phone/pictures';
import { preparing } from './preparing';
import type { ImageOptions, ImageSource, PickedFile } from './types';

export type { ImageSource } from './types';

/** One picture from the camera or the album; null when the user cancels, a failure when none can be had. */
export async function pickImage(source: ImageSource, options: ImageOptions): Promise<PickedFile | null> {
  const { CameraType } = ImagePicker;
  const asked = launch[source]({
    mediaTypes: 'images',
    allowsEditing: options.crop,
    aspect: [options.maxWidth, options.maxHeight],
    shape: 'oval',
    cameraType: options.isOfThings ? CameraType.back : CameraType.front,
  });
  const picture = (await picking(asked)).assets?.[0];
  return picture ? preparing(savePicture(picture, options)) : null;
}

const launch = {
  album: ImagePicker.launchImageLibraryAsync,
  async camera(options: ImagePicker.ImagePickerOptions) {
    await allowCamera();
    return ImagePicker.launchCameraAsync(options);
  },
};

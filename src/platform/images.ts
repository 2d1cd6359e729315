import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { StoredFile } from './phone/StoredFile';
import { planPicture, savedAs } from './picture';
import type { ImageOptions, ImageSource, PickedFile } from './types';

export type { ImageSource } from './types';

/** One picture from the front camera or the album; null when the user cancels, a failure when none can be had. */
export async function pickImage(source: ImageSource, options: ImageOptions): Promise<PickedFile | null> {
  const answer = await launch[source]({
    mediaTypes: 'images',
    allowsEditing: options.crop,
    aspect: [options.maxWidth, options.maxHeight],
    shape: 'oval',
  });
  const picture = answer.assets?.[0];
  return picture ? save(picture, options) : null;
}

const launch = {
  album: ImagePicker.launchImageLibraryAsync,
  async camera(options: ImagePicker.ImagePickerOptions) {
    const { granted } = await ImagePicker.requestCameraPermissionsAsync();
    if (!granted) throw new Error('The camera is not allowed');
    return ImagePicker.launchCameraAsync({ ...options, cameraType: ImagePicker.CameraType.front });
  },
};

async function save(picture: ImagePicker.ImagePickerAsset, options: ImageOptions): Promise<PickedFile> {
  const { name, type } = savedAs(picture.fileName ?? 'photo', picture.mimeType);
  const { part, size } = planPicture(picture, options);
  const crop = { originX: part.x, originY: part.y, width: part.width, height: part.height };
  const { uri, base64 = '' } = await manipulateAsync(picture.uri, [{ crop }, { resize: size }], {
    format: type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: options.quality,
    base64: options.base64 ?? true,
  });
  return { name, type, uri, data: base64, upload: new StoredFile(uri, name, type) };
}

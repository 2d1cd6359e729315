import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import { type ImagePickerAsset, requestCameraPermissionsAsync } from 'expo-image-picker';
import { CameraBlocked } from '../cameraBlocked';
import { planPicture, savedAs } from '../picture';
import type { ImageOptions, PickedFile } from '../types';
import { removeCopy } from './removeCopy';
import { StoredFile } from './StoredFile';

/** Asks the user for the camera, unless they have answered already; fails where it is blocked. */
export async function allowCamera() {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) throw new CameraBlocked('The camera is not allowed');
}

/** Scales and compresses a picture that was taken or chosen. */
export async function savePicture(picture: ImagePickerAsset, options: ImageOptions): Promise<PickedFile> {
  const { name, type } = savedAs(picture.fileName ?? 'photo', picture.mimeType);
  const { part, size } = planPicture(picture, options);
  const crop = { originX: part.x, originY: part.y, width: part.width, height: part.height };
  const { uri, base64 = '' } = await manipulateAsync(picture.uri, [{ crop }, { resize: size }], {
    format: type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG,
    compress: options.quality,
    base64: options.base64 ?? true,
  }).finally(() => removeCopy(picture.uri));
  if (options.leavesNoFile) await removeCopy(uri);
  return { name, type, uri, data: base64, upload: new StoredFile(uri, name, type) };
}

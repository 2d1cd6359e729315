import type { CameraView } from 'expo-camera';
import { asFace, FACE } from '@/platform/face';
import { savePicture } from '@/platform/phone/pictures';

/** What the camera is set up for. Android takes no photo in the mode for videos. */
export const setup = { mode: 'picture', pictureSize: '1280x960' } as const;

/** A photo of the face before the camera. It doesn't stay on the phone. */
export const takeFace = async (camera: CameraView) =>
  asFace(await savePicture(await camera.takePictureAsync({ shutterSound: false }), FACE));

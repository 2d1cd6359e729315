import { hasPlatformFeatureAsync } from 'expo-device';
import { captureFace as captureByProgram } from './face';
import { captureInDialog } from './phone/faceDialog';
import type { FaceCaptureResult, FaceOptions } from './types';

/** Behind a camera program Android may end the application, and the photo is lost. Without a front camera only that serves. */
export async function captureFace(options: FaceOptions = {}): Promise<FaceCaptureResult> {
  const hasFrontCamera = await hasPlatformFeatureAsync('android.hardware.camera.front');
  return hasFrontCamera ? captureInDialog(options) : captureByProgram(options);
}

/** Only iPhones record a video: a photo serves. */
export const captureLiveFace = captureFace;

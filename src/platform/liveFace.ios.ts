import { requireOptionalNativeModule } from 'expo';
import { CANCELLED, captureFace } from './face';
import { allowCamera } from './phone/pictures';
import { videoRequests } from './phone/videoRequests';
import type { FaceCaptureResult, FaceOptions } from './types';

/** Records the face in front of the phone; a photo serves where the phone lacks the camera for it. */
export async function captureLiveFace(options: FaceOptions = {}): Promise<FaceCaptureResult> {
  if (!requireOptionalNativeModule('ExpoCamera')) return captureFace(options);
  // A camera that is drawn before it is allowed never starts.
  await allowCamera();
  const face = await videoRequests.request({ whose: options.whose });
  if (!face) throw new Error(CANCELLED);
  return face;
}

/** iPhones don't end the application behind a camera that it draws itself. */
export const faceOnReturn = async (): Promise<FaceCaptureResult | null> => null;

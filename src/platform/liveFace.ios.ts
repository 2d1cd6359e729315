import { requireOptionalNativeModule } from 'expo';
import { CANCELLED, captureFace } from './face';
import { videoRequests } from './phone/videoRequests';
import type { FaceCaptureResult } from './types';

/** Records the face in front of the phone; a photo serves where the phone lacks the camera for it. */
export async function captureLiveFace(): Promise<FaceCaptureResult> {
  if (!requireOptionalNativeModule('ExpoCamera')) return captureFace();
  const face = await videoRequests.request({});
  if (!face) throw new Error(CANCELLED);
  return face;
}

import { CANCELLED } from '../face';
import type { FaceCaptureResult, FaceOptions } from '../types';
import { waitingRoom } from '../waitingRoom';
import { allowCamera } from './pictures';

/** Where a face is wanted, and the dialog answers in which phones draw the camera themselves. */
export const faceRequests = waitingRoom<FaceOptions, FaceCaptureResult>();

/** Opens that dialog; fails when the user cancels or the camera is blocked. */
export async function captureInDialog(options: FaceOptions = {}): Promise<FaceCaptureResult> {
  // A camera that is drawn before it is allowed never starts.
  await allowCamera();
  const face = await faceRequests.request(options);
  if (!face) throw new Error(CANCELLED);
  return face;
}

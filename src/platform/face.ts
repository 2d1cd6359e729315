import { CameraBlocked } from './cameraBlocked';
import { pickImage } from './images';
import type { FaceCaptureResult, FaceOptions, PickedFile } from './types';

export type { FaceCaptureResult } from './types';

/** The reason of whoever gave up. */
export const CANCELLED = 'user cancelled image';

/** Whether there is no photo because the user didn't take one; any other failure is one of the camera. */
export const isCancelled = (error: unknown) => error instanceof Error && error.message === CANCELLED;

/** After a camera was open for longer somebody else may stand before it, or the same person somewhere else. */
export const PATIENCE = 3 * 60_000;

/** How a photo of a face is saved. */
export const FACE = { maxWidth: 400, maxHeight: 400, quality: 0.2, leavesNoFile: true };

export const asFace = ({ data, type }: PickedFile): FaceCaptureResult => ({
  data,
  mime: type.replace('image/', ''),
  liveness: null,
});

/** Takes a photo of the face in front of the device; fails when the user cancels or there is no camera. */
export async function captureFace({ whose }: FaceOptions = {}): Promise<FaceCaptureResult> {
  const photo = await pickImage('camera', { ...FACE, whose }).catch((error) => {
    if (error instanceof CameraBlocked) throw error;
    console.log('The camera failed', error);
    throw new Error('Failed to open camera or capture image');
  });
  if (!photo) throw new Error(CANCELLED);
  return asFace(photo);
}

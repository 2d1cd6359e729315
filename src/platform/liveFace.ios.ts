import { requireOptionalNativeModule } from 'expo';
import { captureFace } from './face';
import { captureInDialog } from './phone/faceDialog';
import type { FaceCaptureResult, FaceOptions } from './types';

export { captureFace } from './face';

/** Records the face in front of the phone; a photo serves where the phone lacks the camera for it. */
export const captureLiveFace = (options: FaceOptions = {}): Promise<FaceCaptureResult> =>
  requireOptionalNativeModule('ExpoCamera') ? captureInDialog(options) : captureFace(options);

import * as device from '../platform/face';
import * as live from '../platform/liveFace';
import type { FaceCaptureResult } from '../platform/types';
import { localizeFns } from './localize';

export { isCancelled } from '../platform/face';

async function withReason(capture: () => Promise<FaceCaptureResult>) {
  try {
    return await capture();
  } catch (error) {
    if (device.isCancelled(error)) throw error;
    throw new Error(localizeFns('Failed to open camera or capture image'));
  }
}

/** Takes a photo of the face in front of the device. Fails when the user cancels, and with a reason for them without a camera. */
export const captureFace = () => withReason(device.captureFace);

/** The same where somebody signs in or out: iPhones record a short video, which shows that the face is alive. */
export const captureLiveFace = () => withReason(live.captureLiveFace);

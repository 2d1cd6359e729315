import * as device from '../platform/face';
import { localizeFns } from './localize';

export { isCancelled } from '../platform/face';

/** Takes a photo of the face in front of the device. Fails when the user cancels, and with a reason for them without a camera. */
export async function captureFace() {
  try {
    return await device.captureFace();
  } catch (error) {
    if (device.isCancelled(error)) throw error;
    throw new Error(localizeFns('Failed to open camera or capture image'));
  }
}

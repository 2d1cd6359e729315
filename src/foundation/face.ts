import type { AlertButton } from '@/platform/alert';
import { CameraBlocked } from '@/platform/cameraBlocked';
import * as device from '@/platform/face';
import * as live from '@/platform/liveFace';
import type { FaceCaptureResult, FaceOptions, Picture } from '@/platform/types';
import { localizeFns } from './localize';
import { asWork } from './unfinished';
import { waysToSettings } from './waysToSettings';

export { isCancelled } from '@/platform/face';

/** Why there is no photo, for the user. */
export const cameraFailure = (error: unknown) =>
  error instanceof CameraBlocked
    ? new CameraBlocked(localizeFns('Camera permission was denied'))
    : new Error(localizeFns('Failed to open camera or capture image'));

async function withReason(capture: () => Promise<FaceCaptureResult>) {
  try {
    return await asWork(capture());
  } catch (error) {
    throw device.isCancelled(error) ? error : cameraFailure(error);
  }
}

/** What goes with a photo was settled before the camera opened, the position above all: after a long wait it isn't true any more. */
async function inTime(capture: () => Promise<FaceCaptureResult>) {
  const openedAt = Date.now();
  const face = await withReason(capture);
  if (Date.now() - openedAt > device.PATIENCE) {
    throw new Error(localizeFns('Nothing was recorded, please try again'));
  }
  return face;
}

/**
 * Takes a photo of the face in front of the device. Fails when the user cancels, and with a reason for them without a camera or where
 * the photo comes too late.
 */
export const captureFace = (options?: FaceOptions) => inTime(() => live.captureFace(options));

/** The same where somebody signs in or out: iPhones record a short video, which shows that the face is alive. */
export const captureLiveFace = (options?: FaceOptions) => inTime(() => live.captureLiveFace(options));

/** The same for whoever steps before a kiosk, where nothing was settled before. */
export const captureFaceAtKiosk = () => withReason(() => live.captureLiveFace());

/** What can be shown of a face: the photo itself, or an image of the video. */
export const getImageFromBase64Video = ({ still, data, mime }: FaceCaptureResult): Picture =>
  still ?? { data, mime };

/** What an alert about this failure offers. */
export const waysOutOf = (error: unknown): AlertButton[] =>
  error instanceof CameraBlocked ? waysToSettings() : [];

import { asFace, captureFace, FACE } from './face';
import { pictureOnReturn } from './phone/pictures';
import { storage } from './storage';
import type { FaceCaptureResult } from './types';

/** Stored while the camera is open for a face: a picture may also be wanted for something else. */
const AWAITED = 'face_awaited';

/** Only iPhones record a video: a photo serves. */
export async function captureLiveFace(): Promise<FaceCaptureResult> {
  await storage.setItem(AWAITED, 'yes');
  try {
    return await captureFace();
  } finally {
    await storage.removeItem(AWAITED);
  }
}

/** The face that was photographed while Android had ended the application behind its camera. */
export async function faceOnReturn(): Promise<FaceCaptureResult | null> {
  if (!(await storage.getItem(AWAITED))) return null;
  await storage.removeItem(AWAITED);
  const photo = await pictureOnReturn(FACE);
  return photo && asFace(photo);
}

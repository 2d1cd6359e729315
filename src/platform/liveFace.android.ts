import { asFace, captureFace, FACE, PATIENCE } from './face';
import { AWAITED } from './phone/awaitedFace';
import { pictureOnReturn } from './phone/pictures';
import { storage } from './storage';
import type { FaceCaptureResult, FaceOptions } from './types';

/** Only iPhones record a video: a photo serves. */
export async function captureLiveFace({ isKept = false }: FaceOptions = {}): Promise<FaceCaptureResult> {
  await storage.setItem(AWAITED, String(isKept ? Date.now() : 0));
  try {
    return await captureFace();
  } finally {
    await storage.removeItem(AWAITED);
  }
}

/** The face that was photographed just now, while Android had ended the application behind its camera. */
export async function faceOnReturn(): Promise<FaceCaptureResult | null> {
  const askedAt = await storage.getItem(AWAITED);
  if (askedAt === null) return null;
  await storage.removeItem(AWAITED);
  // Also a picture that is of no use any more leaves no file.
  const photo = await pictureOnReturn(FACE);
  return photo && Date.now() - Number(askedAt) < PATIENCE ? asFace(photo) : null;
}

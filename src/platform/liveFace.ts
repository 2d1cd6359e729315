import { captureFace } from './face';
import type { FaceCaptureResult } from './types';

/** Only iPhones record a video; everywhere else a photo serves. */
export const captureLiveFace = (_options?: { isKept?: boolean }) => captureFace();

/** A browser stays open while its camera is. */
export const faceOnReturn = async (): Promise<FaceCaptureResult | null> => null;

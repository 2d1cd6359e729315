import { captureFace } from './face';
import type { FaceCaptureResult, FaceOptions } from './types';

/** Only iPhones record a video; everywhere else a photo serves. */
export const captureLiveFace = (options?: FaceOptions) => captureFace(options);

/** A browser stays open while its camera is. */
export const faceOnReturn = async (): Promise<FaceCaptureResult | null> => null;

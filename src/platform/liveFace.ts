import type { FaceCaptureResult } from './types';

/** Only iPhones record a video; everywhere else a photo serves. */
export { captureFace as captureLiveFace } from './face';

/** A browser stays open while its camera is. */
export const faceOnReturn = async (): Promise<FaceCaptureResult | null> => null;

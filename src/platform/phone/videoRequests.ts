import type { FaceCaptureResult, FaceOptions } from '../types';
import { waitingRoom } from '../waitingRoom';

/** Where a video of a face is wanted, and the camera's dialog answers. */
export const videoRequests = waitingRoom<Pick<FaceOptions, 'whose'>, FaceCaptureResult>();

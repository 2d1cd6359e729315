import { CameraBlocked } from '../cameraBlocked';
import { savedAs } from '../picture';
import type { ImageOptions } from '../types';
import { type Waiting, waitingRoom } from '../waitingRoom';
import { drawPicture, type Scaling } from './pictures';

interface Details {
  options: ImageOptions;
}

/** Browsers begin with pictures too small to read a receipt. */
const sharp = { width: { ideal: 1920 }, height: { ideal: 1080 } };

/** Where a photo is wanted, and the camera's dialog answers. */
export const photoRequests = waitingRoom<Details, File>();

export type PhotoRequest = Details & Waiting<File>;

/** Asks the user for a photo; null when they cancel, a failure when no camera can be used. */
export const requestPhoto = (options: ImageOptions) => photoRequests.request({ options });

/** Shows what the camera sees. The result switches it off, also while it is still starting. */
export function startCamera(
  video: HTMLVideoElement,
  { isOfThings = false }: Pick<ImageOptions, 'isOfThings'>,
  onFailure: (error: unknown) => void,
) {
  const stop = new AbortController();

  async function start() {
    const stream = await navigator.mediaDevices.getUserMedia({
      video: { facingMode: isOfThings ? 'environment' : 'user', ...(isOfThings && sharp) },
    });
    const stopTracks = () => {
      for (const track of stream.getTracks()) track.stop();
    };
    if (stop.signal.aborted) return stopTracks();
    stop.signal.addEventListener('abort', stopTracks);
    video.srcObject = stream;
  }

  start().catch((error) => {
    const isBlocked = error instanceof DOMException && error.name === 'NotAllowedError';
    if (!stop.signal.aborted) onFailure(isBlocked ? new CameraBlocked(error.message) : error);
  });
  return () => stop.abort();
}

/** What the camera shows at this moment. */
export const photograph = (video: HTMLVideoElement, scaling: Scaling) =>
  drawPicture(video, { width: video.videoWidth, height: video.videoHeight }, savedAs('photo'), scaling);

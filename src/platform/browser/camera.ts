import { CameraBlocked } from '../cameraBlocked';
import { savedAs } from '../picture';
import { type Waiting, waitingRoom } from '../waitingRoom';
import { drawPicture, type Scaling } from './pictures';

interface Details {
  scaling: Scaling;
}

/** Where a photo is wanted, and the camera's dialog answers. */
export const photoRequests = waitingRoom<Details, File>();

export type PhotoRequest = Details & Waiting<File>;

/** Asks the user for a photo by the front camera; null when they cancel, a failure when no camera can be used. */
export const requestPhoto = (scaling: Scaling) => photoRequests.request({ scaling });

/** Shows what the front camera sees. The result switches it off, also while it is still starting. */
export function startCamera(video: HTMLVideoElement, onFailure: (error: unknown) => void) {
  const stop = new AbortController();

  async function start() {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'user' } });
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

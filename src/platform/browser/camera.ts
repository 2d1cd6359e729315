import { savedAs } from '../picture';
import { drawPicture, type Scaling } from './pictures';

/** Someone waits for a photo: the camera's dialog is to be open. */
export interface PhotoRequest {
  scaling: Scaling;
  /** The photo, or null when the user cancels. A promise that fails tells that no photo can be had. */
  answer(photo: File | null | Promise<File>): void;
}

let waiting: PhotoRequest | null = null;
const listeners = new Set<() => void>();

function setWaiting(request: PhotoRequest | null) {
  waiting = request;
  for (const listener of listeners) listener();
}

/** Asks the user for a photo by the front camera; null when they cancel, a failure when no camera can be used. */
export function requestPhoto(scaling: Scaling): Promise<File | null> {
  // There is one dialog: a newer request takes it over.
  waiting?.answer(null);
  return new Promise((resolve) => {
    const request: PhotoRequest = {
      scaling,
      answer(photo) {
        if (waiting === request) setWaiting(null);
        resolve(photo);
      },
    };
    setWaiting(request);
  });
}

export function subscribeToPhotoRequests(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const currentPhotoRequest = () => waiting;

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
    if (!stop.signal.aborted) onFailure(error);
  });
  return () => stop.abort();
}

/** What the camera shows at this moment. */
export const photograph = (video: HTMLVideoElement, scaling: Scaling) =>
  drawPicture(video, { width: video.videoWidth, height: video.videoHeight }, savedAs('photo'), scaling);

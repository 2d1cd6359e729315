import type { CameraView } from 'expo-camera';
import { deleteAsync, EncodingType, readAsStringAsync } from 'expo-file-system/legacy';
import type { FaceCaptureResult } from '@/platform/types';

const SECONDS = 1.5;

/** What the camera is set up for. */
export const setup = { mode: 'video', mute: true, videoQuality: '480p', videoBitrate: 1_000_000 } as const;

/** A short video of the face before the camera, and a still of it to be shown. Neither stays on the phone. */
export async function takeFace(camera: CameraView): Promise<FaceCaptureResult> {
  const files: string[] = [];
  try {
    const still = await camera.takePictureAsync({ base64: true, quality: 0.2, shutterSound: false });
    files.push(still.uri);
    // The camera keeps to its `videoBitrate` only where it is told how to compress.
    const recording = await camera.recordAsync({ maxDuration: SECONDS, codec: 'avc1' });
    if (!recording) throw new Error('Nothing was recorded');
    files.push(recording.uri);
    return {
      data: await readAsStringAsync(recording.uri, { encoding: EncodingType.Base64 }),
      mime: 'video/mp4',
      liveness: null,
      still: { data: still.base64 ?? '', mime: 'jpeg' },
    };
  } finally {
    for (const uri of files) await deleteAsync(uri, { idempotent: true });
  }
}

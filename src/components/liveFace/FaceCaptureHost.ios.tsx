import { useSyncExternalStore } from 'react';
import { videoRequests } from '@/platform/phone/videoRequests';
import { GetLiveImage } from './GetLiveImage';

/** Draws the dialog in which an iPhone records a face. It stands once, beside the navigators. */
export function FaceCaptureHost() {
  const request = useSyncExternalStore(videoRequests.subscribe, videoRequests.current);
  return request && <GetLiveImage {...request} />;
}

import { useSyncExternalStore } from 'react';
import { faceRequests } from '@/platform/phone/faceDialog';
import { GetLiveImage } from './GetLiveImage';

/** Draws the dialog in which a phone takes a face. It stands once, above the screens. */
export function FaceCaptureHost() {
  const request = useSyncExternalStore(faceRequests.subscribe, faceRequests.current);
  return request && <GetLiveImage {...request} />;
}

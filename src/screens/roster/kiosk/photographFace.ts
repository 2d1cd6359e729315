import { reasonOf } from '@/api/errors';
import { captureFaceAtKiosk, isCancelled, waysOutOf } from '@/foundation/face';
import { showAlert } from '@/platform/alert';

/** A photo of whoever stands before the device; nothing when they give up, or once they were told why there is none. */
export const photographFace = (capture = captureFaceAtKiosk) =>
  capture().catch((error) => {
    if (!isCancelled(error)) showAlert(reasonOf(error), '', waysOutOf(error));
    return undefined;
  });

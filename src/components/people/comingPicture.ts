import { presentSession } from '@/foundation/session';
import { lacksFile } from '@/platform/preparing';
import type { FilePlace } from '@/platform/types';

/** Where a new picture of whoever is logged in goes. */
export function ownPicturePlace(): FilePlace {
  const place = `own picture ${presentSession()}`;
  return { box: place, form: place };
}

export const isOwnPictureComing = () => lacksFile(ownPicturePlace().form);

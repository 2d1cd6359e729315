import { getImageFromBase64Video } from '@/foundation/face';
import { textKey } from '@/foundation/i18n';
import type { KioskVisitor } from '@/platform/types';
import { showFaceSwalSuccess } from '@/state/actions/roster';
import { Store } from '@/state/store';
import type { Facts } from './flow';
import type { AttendanceHookOptions } from './useFlow';

// On a kiosk nobody is signed in: the service finds the employee by the face, and what they may do now.

export type ActionType = 'IN' | 'OUT';

/** What is known when an attempt begins on a kiosk. */
export function kioskFacts({ isQuickRoster, image }: AttendanceHookOptions): Facts {
  if (!isQuickRoster) return {};
  const facts = { isQuickRoster, isByFace: true };
  // Without a measure the camera gives 0.
  return image?.data
    ? { ...facts, skipFace: true, face: { ...image, liveness: image.liveness || null } }
    : facts;
}

const greetings = { IN: textKey('Sign in Success'), OUT: textKey('Sign out Success') };

function pictureOf(face: Facts['face']) {
  const picture = face && getImageFromBase64Video(face);
  return picture?.data ? picture : null;
}

/** Whom a failure is about, for the alert: by then somebody else may stand before the kiosk. */
export const visitorOf = ({ isQuickRoster, face }: Facts): KioskVisitor | undefined =>
  isQuickRoster && face ? { face: pictureOf(face) } : undefined;

/** Shows whoever has just been recorded on a kiosk their face and name. */
export function greetAtKiosk({ isQuickRoster, face }: Facts, type: ActionType, name?: string | null) {
  if (!isQuickRoster) return;
  Store.dispatch(showFaceSwalSuccess(greetings[type], name ?? '', pictureOf(face), type));
}

import { textKey } from '../../../foundation/i18n';
import { showFaceSwalSuccess } from '../../../state/actions';
import { Store } from '../../../state/store';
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

/** Shows whoever has just been recorded on a kiosk their face and name. */
export function greetAtKiosk({ isQuickRoster, face }: Facts, type: ActionType, name?: string | null) {
  if (!isQuickRoster) return;
  const { data, mime } = face?.still ?? face ?? {};
  const picture = data && mime ? { data, mime } : null;
  Store.dispatch(showFaceSwalSuccess(greetings[type], name ?? '', picture, type));
}

import { getImageFromBase64Video } from '@/foundation/face';
import { textKey } from '@/foundation/i18n';
import type { KioskVisitor } from '@/platform/types';
import { showFaceSwalSuccess } from '@/state/actions/roster';
import { Store } from '@/state/store';
import type { Facts } from './flow';
import type { AttendanceHookOptions } from './useFlow';

// On a kiosk nobody is signed in: the service finds the employee by the face, and what they may do now.

export type ActionType = 'IN' | 'OUT';

/** What a shared device records. */
export type RecordedStep = ActionType | 'BREAK IN' | 'BREAK OUT';

/** What is known when an attempt begins on a kiosk. */
export function kioskFacts({ isQuickRoster, image }: AttendanceHookOptions): Facts {
  if (!isQuickRoster) return {};
  const facts = { isQuickRoster, isByFace: true };
  // Without a measure the camera gives 0.
  return image?.data
    ? { ...facts, skipFace: true, face: { ...image, liveness: image.liveness || null } }
    : facts;
}

export const greetings: Record<RecordedStep, string> = {
  IN: textKey('Sign in Success'),
  OUT: textKey('Sign out Success'),
  'BREAK IN': textKey('Break in success'),
  'BREAK OUT': textKey('Break out success'),
};

function pictureOf(face: Facts['face']) {
  const picture = face && getImageFromBase64Video(face);
  return picture?.data ? picture : null;
}

/** Whom a failure is about, for the alert: by then somebody else may stand before the kiosk. */
export const visitorOf = ({ isQuickRoster, face }: Facts): KioskVisitor | undefined =>
  isQuickRoster && face ? { face: pictureOf(face) } : undefined;

/** Tells whoever has just been recorded so, with their name, or on their own device the time, and the face that was photographed. */
export function greet(step: RecordedStep, name: string | null | undefined, face?: Facts['face']) {
  const type = step.endsWith('IN') ? 'IN' : 'OUT';
  Store.dispatch(showFaceSwalSuccess(greetings[step], name ?? '', pictureOf(face), type));
}

/** On the roster the list tells it. */
export function greetAtKiosk({ isQuickRoster, face }: Facts, type: ActionType, name?: string | null) {
  if (isQuickRoster) greet(type, name, face);
}

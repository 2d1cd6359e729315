import { unlessLoggedOut } from '@/api/sameAccount';
import { tellFailure } from '@/components/answers/tellFailure';
import { captureFace, isCancelled } from '@/foundation/face';
import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { notRecorded } from './answers';
import type { Attempt, Facts, FlowContext, Prompt } from './flow';
import type { PlaceIds } from './places';

// The steps that several flows take. Each answers what it found out; nothing ends the attempt.

type Decision = Extract<Prompt, { name: 'deleteRequestsModal' | 'homeModal' | 'earlyOutModal' }>['name'];
type PlaceChoice = Extract<Prompt, { name: 'workplaceLocationModal' | 'subLocationsModal' }>['name'];

const decide = ({ ask }: Attempt, name: Decision) => ask<boolean>((answer) => ({ name, answer }));

export const askToDeleteRequests = async (_facts: Facts, attempt: Attempt) =>
  (await decide(attempt, 'deleteRequestsModal')) ? {} : undefined;

/** Remote work has a rule of its own for the photo. */
export async function askAboutRemoteWork({ skipFace, skipFaceAtHome }: Facts, attempt: Attempt) {
  const isRemote = await decide(attempt, 'homeModal');
  if (isRemote === undefined) return undefined;
  return { isRemote, skipFace: isRemote ? skipFaceAtHome : skipFace };
}

export const askToLeaveEarly = async (_facts: Facts, attempt: Attempt) =>
  (await decide(attempt, 'earlyOutModal')) ? { acceptsEarlySignOut: true } : undefined;

export async function askToSkipLocationCheck({ refusal = '' }: Facts, { ask }: Attempt) {
  const agrees = await ask<boolean>((answer) => ({ name: 'skipLocationModal', reason: refusal, answer }));
  // Who has just insisted isn't asked once more.
  return agrees ? { skipsLocationCheck: true, mayCheckIn: false } : undefined;
}

export const choosePlace =
  (name: PlaceChoice) =>
  async ({ places = [] }: Facts, { ask }: Attempt) => {
    const place = await ask<PlaceIds>((answer) => ({ name, places, answer }));
    return place && { place };
  };

export async function askForClockOutTime({ refusal = '' }: Facts, { ask }: Attempt) {
  const clockOutTime = await ask<string>((answer) => ({
    name: 'missingClockOutTimeModal',
    reason: refusal,
    answer,
  }));
  return clockOutTime ? { clockOutTime } : undefined;
}

type Tell = (error: unknown, whose?: string | null) => void;

const tellNoFace: Tell = (error, whose) => tellFailure(error, undefined, undefined, whose);

const tellNoPicture: Tell = (_error, whose) => showAlert(localizeFns('user cancelled image'), whose ?? '');

/** Takes a photo. Flows may have their own way to tell that there is none, and another one for a "cancel". */
export const takeFace =
  ({ tell = tellNoFace, tellCancel = tellNoPicture, capture = captureFace } = {}) =>
  async ({ whose }: Pick<FlowContext<unknown>, 'whose'>, { canPhotograph }: Attempt) => {
    if (!canPhotograph()) throw notRecorded();
    const face = await unlessLoggedOut(capture({ whose: whose?.name })).catch((error) => {
      (isCancelled(error) ? tellCancel : tell)(error, whose?.name);
      return undefined;
    });
    return face && { face, skipFace: face.data !== '' };
  };

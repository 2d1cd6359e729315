import { unlessLoggedOut } from '@/api/sameAccount';
import { captureFace, isCancelled } from '@/foundation/face';
import type { Attempt, Facts, Prompt } from './flow';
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

type Tell = (error: unknown) => void;

/** Takes a photo. Each flow has its own way to tell that there is none, and some another one for a "cancel". */
export const takeFace =
  (tell: Tell, tellCancel: Tell = tell, capture = captureFace) =>
  async (): Promise<Partial<Facts> | undefined> => {
    try {
      const face = await unlessLoggedOut(capture());
      return { face, skipFace: face.data !== '' };
    } catch (error) {
      (isCancelled(error) ? tellCancel : tell)(error);
      return undefined;
    }
  };

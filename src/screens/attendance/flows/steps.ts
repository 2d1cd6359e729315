import { reasonOf } from '../../../api/errors';
import { localizeFns } from '../../../foundation/localize';
import { captureFace } from '../../../platform/face';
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

export async function askForClockOutTime(_facts: Facts, { ask }: Attempt) {
  const clockOutTime = await ask<string>((answer) => ({ name: 'missingClockOutTimeModal', answer }));
  return clockOutTime ? { clockOutTime } : undefined;
}

/** Takes a photo. Each flow has its own way to tell that there is none. */
export const takeFace = (tell: (reason: string) => void) => async (): Promise<Partial<Facts> | undefined> => {
  try {
    const face = await captureFace();
    return { face, skipFace: face.data !== '' };
  } catch (error) {
    tell(reasonOf(error) || localizeFns('something went wrong with image'));
    return undefined;
  }
};

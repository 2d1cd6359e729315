import type { signInMutation, signOutMutation } from '../../../api/documents/attendance';
import { reasonOf } from '../../../api/errors';
import type { ResultOf } from '../../../api/graphql';
import { isEarlySignOutQuestion, isQuestion } from '../../../api/questions';
import { resetCachedLocation, showDoYouWantToCheckInAlert } from '../../../state/actions';
import { Store } from '../../../state/store';
import type { Facts } from './flow';
import { type Offer, type PlaceIds, samePlace, settlePlace } from './places';
import { keepPosition } from './position';

// What the service answers when something is sent: that it has recorded it, or what it still wants to know.

/** The end of an attempt that succeeded. */
export function recorded(facts: Facts): undefined {
  keepPosition(facts);
  if (facts.mayCheckIn) Store.dispatch(showDoYouWantToCheckInAlert());
}

/** The service wants to know the place. The only one that fits is sent unasked, but never twice. */
export function placeAskedFor(offer: Offer, sent: PlaceIds | undefined): Partial<Facts> {
  const asked = settlePlace(offer);
  if (!asked.withWorkplace && samePlace(asked.place, sent)) throw notRecorded();
  return asked;
}

/** Nothing was recorded, although the request itself succeeded. */
export const notRecorded = (reason?: string | null) => new Error(reason ?? '');

type SignAnswer = ResultOf<typeof signInMutation>['sign_in'] | ResultOf<typeof signOutMutation>['sign_out'];

/** The answer to a sign-in or sign-out. */
export function settleAnswer(answer: SignAnswer | undefined, facts: Facts) {
  if (!answer) throw notRecorded();
  const found = answer.signInOrPlacesIfExists;
  return found?.__typename === 'GroupOfOfficesWithSubLocations'
    ? placeAskedFor(found.allowedSpacesWithSubLocations, facts.place)
    : recorded(facts);
}

/** A refusal of the position that the user may override. After any other the kept position isn't trusted. */
export function confirmationAskedFor(error: unknown): Partial<Facts> {
  if (isQuestion(error)) return { isRefusedHere: true, refusal: reasonOf(error) };
  Store.dispatch(resetCachedLocation());
  throw error;
}

/** A sign-out can be refused as too early as well. */
export const signOutConfirmationAskedFor = (error: unknown): Partial<Facts> =>
  isEarlySignOutQuestion(error) && !isQuestion(error)
    ? { isEarlySignOut: true }
    : confirmationAskedFor(error);

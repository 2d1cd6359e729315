import { withoutGaps } from '@/foundation/withoutGaps';
import { sameId } from '../sameId';

/** What the service offers: an office with its sub-locations. */
export interface OfferedPlace {
  office?: { id?: string | null; name?: string | null } | null;
  subLocations?: ({ id?: string | null; name?: string | null } | null)[] | null;
}

export type PlaceIds = { officeId: string | null; locationId: string | null };

export type Offer = readonly (OfferedPlace | null)[] | null | undefined;

export const officeIdOf = (place: OfferedPlace | undefined) => place?.office?.id || null;

export const locationsOf = (place: OfferedPlace | undefined) => withoutGaps(place?.subLocations);

/** A place with sub-locations to choose from. */
export const hasChoice = (place: OfferedPlace | undefined) => locationsOf(place).length > 1;

/** The place itself, with its first sub-location. */
export const placeIds = (place: OfferedPlace | undefined): PlaceIds => ({
  officeId: officeIdOf(place),
  locationId: locationsOf(place)[0]?.id || null,
});

/** A single place with at most one sub-location is used without asking. */
export function settlePlace(offer: Offer) {
  const places = withoutGaps(offer);
  const withWorkplace = places.length > 1 || places.some(hasChoice);
  return { places, withWorkplace, place: withWorkplace ? placeIds(undefined) : placeIds(places[0]) };
}

export const samePlace = (one: PlaceIds | undefined, other: PlaceIds | undefined) =>
  sameId(one?.officeId, other?.officeId) && sameId(one?.locationId, other?.locationId);

import { textKey } from '@/foundation/i18n';
import { hasChoice, type OfferedPlace, officeIdOf, type PlaceIds, placeIds } from '../flows/places';
import { sameId } from '../sameId';

const nothingChosen: PlaceIds = { officeId: null, locationId: null };

/** The offered place with this office. */
export const placeOf = (places: OfferedPlace[], officeId: string | null) =>
  places.find((place) => officeId !== null && sameId(officeIdOf(place), officeId));

/** A sub-location is chosen with its office where there is no other. */
export function chooseOffice(places: OfferedPlace[], choice: PlaceIds, officeId: string | null): PlaceIds {
  if (sameId(officeId, choice.officeId)) return choice;
  const place = placeOf(places, officeId);
  return { officeId, locationId: hasChoice(place) ? null : placeIds(place).locationId };
}

/** A single office needs no choosing. */
export const firstChoice = (places: OfferedPlace[]) =>
  places.length === 1 ? chooseOffice(places, nothingChosen, officeIdOf(places[0])) : nothingChosen;

/** What is left to choose, in words for the user. */
export function missingPart(places: OfferedPlace[], { officeId, locationId }: PlaceIds) {
  if (!officeId) return textKey('worckplace is required');
  return !locationId && hasChoice(placeOf(places, officeId)) ? textKey('location is required') : undefined;
}

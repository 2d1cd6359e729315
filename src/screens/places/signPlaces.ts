import { namesOfDrawn } from '@/components/answers/serverMessages';
import { DEFAULT_OFFICE, workPlaceSettingOptions } from '@/foundation/constants';
import { withoutGaps } from '@/foundation/withoutGaps';

const { DEFAULT } = workPlaceSettingOptions;

/** Where somebody may sign in and out. Workplaces count where the setting says so; their ids are texts. */
export interface SignPlaces {
  employeeCanSignInFrom: string | null;
  signInSpecificWorkPlaces: string[];
  /** Signing out goes by the settings for signing in. */
  applySignInFromAsSignOutFrom: boolean;
  employeeCanSignOutFrom: string | null;
  signOutSpecificWorkPlaces: string[];
  /** The default location, which only a shift has. */
  space_id?: string | null;
}

/** Signing in and out by one setting, without workplaces. */
export const alikeAt = (setting: string) => ({
  employeeCanSignInFrom: setting,
  signInSpecificWorkPlaces: [],
  applySignInFromAsSignOutFrom: true,
  employeeCanSignOutFrom: setting,
  signOutSpecificWorkPlaces: [],
});

/** A workplace as the service has it: its id, or a record with it. */
export type Place = string | number | { id?: string | number | null; name?: string | null };

/** The places of a shift under the service's names, as they are sent, and as its alternatives are compared with them. */
export interface MainWorkplaceSettings {
  space_id?: string | number | null;
  workplace_setting_identical?: number | boolean | null;
  workplace_setting?: string | null;
  additional_work_places?: readonly Place[];
  workplace_setting_signout?: string | null;
  additional_work_places_signout?: readonly Place[];
}

const names = {
  employeeCanSignInFrom: ['workplace_setting'],
  signInSpecificWorkPlaces: ['additional_work_places'],
  employeeCanSignOutFrom: ['workplace_setting_signout', 'workplace_setting_sign_out'],
  signOutSpecificWorkPlaces: ['additional_work_places_signout', 'additional_work_places_sign_out'],
  space_id: ['space_id'],
};

/** What the service's inputs call each field that is drawn. */
export function placeNames({ employeeCanSignInFrom, applySignInFromAsSignOutFrom }: Partial<SignPlaces>) {
  const signsOutElsewhere = !applySignInFromAsSignOutFrom;
  return namesOfDrawn(names, {
    employeeCanSignOutFrom: signsOutElsewhere,
    signOutSpecificWorkPlaces: signsOutElsewhere,
    space_id: employeeCanSignInFrom !== DEFAULT_OFFICE,
  });
}

// Sending

/** The places as they are held, also what doesn't count. */
export const heldPlaces = (places: Partial<SignPlaces>) => ({
  workplace_setting: places.employeeCanSignInFrom,
  additional_work_places: places.signInSpecificWorkPlaces ?? [],
  workplace_setting_identical:
    places.applySignInFromAsSignOutFrom === undefined ? null : Number(places.applySignInFromAsSignOutFrom),
  workplace_setting_signout: places.employeeCanSignOutFrom,
  additional_work_places_signout: places.signOutSpecificWorkPlaces ?? [],
});

/** What counts of the places. Workplaces go along where they are meant one by one, or whatever the setting. */
export function sentPlaces(places: Partial<SignPlaces>, { sendsAll = false } = {}) {
  const { employeeCanSignInFrom: signIn, signInSpecificWorkPlaces: signInAt = [] } = places;
  const [signOut, signOutAt = []] = places.applySignInFromAsSignOutFrom
    ? [signIn, signInAt]
    : [places.employeeCanSignOutFrom, places.signOutSpecificWorkPlaces];
  return heldPlaces({
    applySignInFromAsSignOutFrom: places.applySignInFromAsSignOutFrom,
    employeeCanSignInFrom: signIn,
    signInSpecificWorkPlaces: sendsAll || signIn === DEFAULT ? signInAt : [],
    employeeCanSignOutFrom: signOut,
    signOutSpecificWorkPlaces: sendsAll || signOut === DEFAULT ? signOutAt : [],
  });
}

type Sent = ReturnType<typeof heldPlaces>;

/** Some inputs take the ids of workplaces as numbers. */
export const withNumbers = (sent: Sent) => ({
  ...sent,
  additional_work_places: sent.additional_work_places.map(Number),
  additional_work_places_signout: sent.additional_work_places_signout.map(Number),
});

interface SignOut<Ids> {
  workplace_setting_signout?: string | null;
  additional_work_places_signout: Ids;
}

/** Flexible assignments have names of their own for signing out. */
export const withFlexibleNames = <Ids, Others>({
  workplace_setting_signout,
  additional_work_places_signout,
  ...others
}: SignOut<Ids> & Others) => ({
  ...others,
  workplace_setting_sign_out: workplace_setting_signout,
  additional_work_places_sign_out: additional_work_places_signout,
});

/** The default office is a location by itself. */
export const sentLocation = ({ employeeCanSignInFrom, space_id }: Partial<SignPlaces>) =>
  employeeCanSignInFrom === DEFAULT_OFFICE ? null : space_id;

// Reading

type KeptList = readonly (Place | null)[] | null;

/** The names under which the service's records have places. */
export interface KeptPlaces {
  workplace_setting?: string | null;
  workplace_setting_identical?: number | boolean | null;
  workplace_setting_signout?: string | null;
  workplace_setting_sign_out?: string | null;
  additional_work_places?: KeptList;
  additional_work_places_signout?: KeptList;
  workPlacesIn?: KeptList;
  workPlacesOut?: KeptList;
}

export const idsOf = (places: KeptList | undefined) =>
  withoutGaps(places).flatMap((place) => {
    const id = typeof place === 'object' ? place.id : place;
    return id ? [id] : [];
  });

/** From what the service keeps to a form. Selects compare ids exactly, and those of the workplaces are texts. */
export const readPlaces = (kept: KeptPlaces, unset: string | null = null) => ({
  employeeCanSignInFrom: kept.workplace_setting ?? unset,
  signInSpecificWorkPlaces: idsOf(kept.workPlacesIn ?? kept.additional_work_places).map(String),
  applySignInFromAsSignOutFrom: Boolean(kept.workplace_setting_identical),
  employeeCanSignOutFrom: kept.workplace_setting_signout ?? kept.workplace_setting_sign_out ?? unset,
  signOutSpecificWorkPlaces: idsOf(kept.workPlacesOut ?? kept.additional_work_places_signout).map(String),
});

// Filling in

/** The lists that still need a workplace. */
export function emptyLists(places: Partial<SignPlaces>) {
  const signsOutElsewhere = places.employeeCanSignInFrom && !places.applySignInFromAsSignOutFrom;
  const lists = [
    ['signInSpecificWorkPlaces', places.employeeCanSignInFrom === DEFAULT],
    ['signOutSpecificWorkPlaces', signsOutElsewhere && places.employeeCanSignOutFrom === DEFAULT],
  ] as const;
  return lists.flatMap(([field, isNeeded]) => (isNeeded && !places[field]?.length ? [field] : []));
}

/** What is still to be said about where to sign in and out. */
export function missingPlaces(places: Partial<SignPlaces>): (keyof SignPlaces)[] {
  if (!places.employeeCanSignInFrom) return ['employeeCanSignInFrom'];
  const hasSignOut = places.applySignInFromAsSignOutFrom || places.employeeCanSignOutFrom;
  return hasSignOut ? emptyLists(places) : [...emptyLists(places), 'employeeCanSignOutFrom'];
}

/** The offices among which the default location is chosen: where workplaces are picked one by one, those. */
export const defaultLocations = <Office extends { id: string | null }>(
  offices: readonly (Office | null)[] | null | undefined,
  { employeeCanSignInFrom, signInSpecificWorkPlaces = [] }: Partial<SignPlaces>,
) =>
  withoutGaps(offices).filter(
    ({ id }) => employeeCanSignInFrom !== DEFAULT || signInSpecificWorkPlaces.includes(id ?? ''),
  );

/** The default location, unless it is no longer offered: at the default office none is. */
export function offeredLocation(places: Partial<SignPlaces>) {
  const { employeeCanSignInFrom: signIn, signInSpecificWorkPlaces: picked = [], space_id } = places;
  const isOffered = signIn === DEFAULT ? picked.includes(space_id ?? '') : signIn !== DEFAULT_OFFICE;
  return (isOffered && space_id) || null;
}

/** Places after a change, with a default location that is offered. Where a single workplace is picked, it is that. */
export function withOfferedLocation<Places extends Partial<SignPlaces>>(places: Places) {
  const { employeeCanSignInFrom, signInSpecificWorkPlaces = [] } = places;
  const [only = null, ...others] = employeeCanSignInFrom === DEFAULT ? signInSpecificWorkPlaces : [];
  return { ...places, space_id: offeredLocation(places) ?? (others.length === 0 ? only : null) };
}

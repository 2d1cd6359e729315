import { getCurrentLocation, getLocationPermission } from '@/foundation/location';
import { cacheLocation } from '@/state/actions';
import { isSharedDevice } from '@/state/profileFacts';
import { Store } from '@/state/store';
import type { CachedLocation } from '@/state/types';
import type { Facts } from './flow';

const CACHE_MILLISECONDS = 30 * 60 * 1000;

/** A position as it is sent. */
export interface Fix {
  lng: number | null;
  lat: number | null;
  accuracy: number | null;
  mocked: 0 | 1;
}

export const nowhere: Fix = { lng: null, lat: null, accuracy: null, mocked: 0 };

type Located = NonNullable<CachedLocation['location']> & { coords: { accuracy?: number | null } };

const fixOf = ({ coords, mocked }: Located): Fix => ({
  lng: coords.longitude,
  lat: coords.latitude,
  accuracy: coords.accuracy || null,
  mocked: mocked ? 1 : 0,
});

/** A fresh position; nothing when there is none, which the user has been told then. */
export const freshFix = () => getCurrentLocation().then(fixOf, () => undefined);

/** The kept position of a shared device, unless it is too old. */
export function keptFix({ location, cachedTime }: CachedLocation, now = Date.now()) {
  if (!location || !cachedTime || now - cachedTime > CACHE_MILLISECONDS) return undefined;
  return fixOf(location);
}

const sharedDevice = () => {
  const { userProfile, cachedLocation } = Store.getState().auth;
  return isSharedDevice(userProfile) ? { office: userProfile.office, cachedLocation } : undefined;
};

/** A shared device at an office that is never asked where it stands. */
export const ignoresPosition = () => Boolean(sharedDevice()?.office?.ignore_location);

/** The position step: a shared device needn't look anew for each employee. */
export async function takePosition(): Promise<Partial<Facts> | undefined> {
  if (!(await getLocationPermission())) return undefined;
  const device = sharedDevice();
  const position = (device && keptFix(device.cachedLocation)) ?? (await freshFix());
  return position && { position };
}

/** The position step of flows in which whoever isn't checked needn't say where they are. */
export const takePositionToCheck = async ({ skipsLocationCheck }: Facts) =>
  skipsLocationCheck ? { position: nowhere } : takePosition();

/** Keeps a position that the service has checked, for the employees who come next. */
export function keepPosition({ position, skipsLocationCheck }: Facts) {
  const device = sharedDevice();
  if (!device || device.cachedLocation.location || skipsLocationCheck) return;
  if (!position?.lng || !position.lat) return;
  const location = {
    coords: { longitude: position.lng, latitude: position.lat },
    mocked: position.mocked === 1,
  };
  Store.dispatch(cacheLocation({ location, cachedTime: Date.now() }));
}

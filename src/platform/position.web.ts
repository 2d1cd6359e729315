import type { Position, PositionPermission } from './types';

export type { Position, PositionPermission } from './types';

const ask = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, options);
  });

/** Nothing in a Safari before 16, which tells it to nobody. */
const knownPermission = async () => (await navigator.permissions?.query({ name: 'geolocation' }))?.state;

/** Asks for the permission to read the position, where the device still needs to ask. */
export async function requestPositionPermission(): Promise<PositionPermission> {
  const known = await knownPermission();
  if (known === 'granted') return 'granted';
  // From then on the browser refuses without a question.
  if (known === 'denied') return 'revoked';
  try {
    // A browser asks only when a position is wanted; any will do.
    await ask({ maximumAge: Number.POSITIVE_INFINITY, timeout: 15000 });
    return 'granted';
  } catch (error) {
    const isRefused = error instanceof GeolocationPositionError && error.code === error.PERMISSION_DENIED;
    if (!isRefused) return 'granted';
    // Whoever has only closed the question is asked again.
    return (await knownPermission()) === 'denied' ? 'revoked' : 'denied';
  }
}

/** One fresh and accurate position, never a remembered one; fails after 15 seconds. */
export async function takePosition(): Promise<Position> {
  const options = { enableHighAccuracy: true, timeout: 15000, maximumAge: 0 };
  const { coords, timestamp } = await ask(options).catch((error: GeolocationPositionError) => {
    // A browser fails with a record of its own, which is no `Error`.
    throw new Error(error.message);
  });
  const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
  return {
    // Copied, since the browser's own record of a position turns empty when it is stored as JSON.
    coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed },
    timestamp,
    mocked: false,
  };
}

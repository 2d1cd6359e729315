import { showAlert } from '@/platform/alert';
import { platformName } from '@/platform/device';
import { openApplicationSettings } from '@/platform/links';
import {
  type Position,
  type PositionPermission,
  requestPositionPermission,
  takePosition,
} from '@/platform/position';
import { showToast } from '@/platform/toast';
import { textKey } from './i18n';
import { localizeFns } from './localize';

export type { Position } from '@/platform/position';

/** Asks for the permission to read the position and tells the user why a refusal stops them. */
export async function getLocationPermission(): Promise<boolean> {
  const permission = await requestPositionPermission();
  return platformName === 'ios' ? hasLocationPermissionIOS(permission) : hasLocationPermission(permission);
}

const refusals: Partial<Record<PositionPermission, string>> = {
  denied: textKey('Location permission denied by user.'),
  revoked: textKey('Location permission revoked by user.'),
};

function hasLocationPermission(permission: PositionPermission) {
  const refusal = refusals[permission];
  if (refusal) showToast(localizeFns(refusal));
  return permission === 'granted';
}

function hasLocationPermissionIOS(permission: PositionPermission) {
  if (permission === 'denied' || permission === 'revoked')
    showAlert(localizeFns('Location Permission Denied'));
  if (permission === 'off') {
    showAlert(localizeFns('Turn on Location Services to allow Tolvane HR to determine your location.'), '', [
      { text: localizeFns('Go to Settings'), onPress: openSettings },
      { text: localizeFns("Don't Use Location") },
    ]);
  }
  return permission === 'granted';
}

const openSettings = () =>
  openApplicationSettings().catch(() => showAlert(localizeFns('Unable to open settings')));

/** One fresh and accurate position. Fails with a reason in the user's language, which the device's own may not be in. */
export const freshPosition = (): Promise<Position> =>
  takePosition().catch((error) => {
    console.log('No position:', error);
    throw new Error(localizeFns('Make sure that location services are on, then try again'));
  });

/** The same, with the permission before it. Whatever prevents it is shown to the user here, before the caller learns of it. */
export async function getCurrentLocation(): Promise<Position> {
  if (!(await getLocationPermission())) {
    showAlert(localizeFns('Something went wrong'), localizeFns('Location Permission Denied'));
    throw new Error('Location permission denied');
  }
  try {
    return await freshPosition();
  } catch (error) {
    showAlert(localizeFns('Error Retriving location'), error instanceof Error ? error.message : '');
    throw error;
  }
}

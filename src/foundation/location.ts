import { showAlert } from '@/platform/alert';
import { platformName } from '@/platform/device';
import {
  type Position,
  type PositionPermission,
  requestPositionPermission,
  takePosition,
} from '@/platform/position';
import { textKey } from './i18n';
import { localizeFns } from './localize';
import { toSettings, waysToSettings } from './waysToSettings';

export type { Position } from '@/platform/position';

/** Asks for the permission to read the position. Whoever refuses it is told here, and nowhere else, why that stops them. */
export async function getLocationPermission(): Promise<boolean> {
  const permission = await requestPositionPermission();
  if (permission === 'granted') return true;
  return platformName === 'ios' ? hasLocationPermissionIOS(permission) : hasLocationPermission(permission);
}

/** Phones and tablets lead to their settings. */
function tellRefusal(reason: string) {
  showAlert(localizeFns(reason), '', waysToSettings());
  return false;
}

const hasLocationPermission = (refused: PositionPermission) =>
  tellRefusal(
    refused === 'revoked'
      ? textKey('Location permission revoked by user.')
      : textKey('Location permission denied by user.'),
  );

function hasLocationPermissionIOS(refused: PositionPermission) {
  if (refused === 'approximate')
    return tellRefusal(
      textKey('The approximate location is not enough. Turn on "Precise Location" in the settings'),
    );
  if (refused !== 'off') return tellRefusal(textKey('Location Permission Denied'));
  showAlert(localizeFns('Turn on Location Services to allow Tolvane HR to determine your location.'), '', [
    toSettings(),
    { text: localizeFns("Don't Use Location") },
  ]);
  return false;
}

/** One fresh and accurate position. Fails with a reason in the user's language, which the device's own may not be in. */
const freshPosition = (): Promise<Position> =>
  takePosition().catch((error) => {
    console.log('No position:', error);
    throw new Error(localizeFns('Make sure that location services are on, then try again'));
  });

/** The same, with the permission before it. Whatever prevents it is shown to the user here, before the caller learns of it. */
export async function getCurrentLocation(): Promise<Position> {
  if (!(await getLocationPermission())) throw new Error('Location permission denied');
  try {
    return await freshPosition();
  } catch (error) {
    showAlert(localizeFns('Error Retriving location'), error instanceof Error ? error.message : '');
    throw error;
  }
}

import { client } from '@/api/client';
import { reasonOf, successOf } from '@/api/errors';
import { graphql } from '@/api/graphql';
import { unlessLoggedOut } from '@/api/sameAccount';
import { localizeFns } from '@/foundation/localize';
import { readProfile } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import { removeAccount, removeDeviceTokenAction } from '@/state/actions';
import { Store } from '@/state/store';
import { askPushToken } from '../login/device';

const LogoutFromAllDevices = graphql(`
  mutation LogoutFromAllDevices($device_token: String = null) {
    logoutFromAllDevices(device_token: $device_token) {
      status
      message
    }
  }
`);

/**
 * Signs the current account out of this device. It leaves the saved accounts at once; the application is left when the
 * service has answered.
 */
export async function handleLogOut() {
  const id = readProfile()?.id ?? '';
  Store.dispatch(removeDeviceTokenAction(await askPushToken(), id, true));
  Store.dispatch(removeAccount(id));
}

/** Signs the user out everywhere else: the service has to know which device stays. */
export async function handleLogOutOtherDevices() {
  const device_token = await askPushToken();
  if (!device_token) {
    showAlert(
      localizeFns('something went wrong'),
      localizeFns('please check your network and try again later'),
    );
    return;
  }
  try {
    const { data } = await unlessLoggedOut(
      client.mutate({ mutation: LogoutFromAllDevices, variables: { device_token } }),
    );
    showAlert(localizeFns('success'), successOf(data?.logoutFromAllDevices).message ?? '');
  } catch (error) {
    showAlert(localizeFns('error'), reasonOf(error));
  }
}

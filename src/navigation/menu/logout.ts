import { client } from '../../api/client';
import { reasonOf, refusalOf } from '../../api/errors';
import { graphql } from '../../api/graphql';
import { localizeFns } from '../../foundation/localize';
import { readProfile } from '../../foundation/session';
import { showAlert } from '../../platform/alert';
import { getPushToken } from '../../platform/push';
import { removeAccount, removeDeviceTokenAction } from '../../state/actions';
import { Store } from '../../state/store';

const LogoutFromAllDevices = graphql(`
  mutation LogoutFromAllDevices($device_token: String = null) {
    logoutFromAllDevices(device_token: $device_token) {
      status
      message
    }
  }
`);

/** The text by which the push service knows this device; when it can't be had the user is told. */
async function askPushToken() {
  try {
    return await getPushToken();
  } catch {
    showAlert(
      localizeFns('something went wrong'),
      localizeFns('please check your network and try again later'),
    );
  }
}

/**
 * Signs the current account out of this device. It leaves the saved accounts at once; the application is left when the
 * service has answered.
 */
export async function handleLogOut() {
  const id = readProfile()?.id ?? '';
  const deviceToken = await askPushToken();
  if (deviceToken) Store.dispatch(removeDeviceTokenAction(deviceToken, id, true));
  Store.dispatch(removeAccount(id));
}

/** Signs the user out everywhere else. */
export async function handleLogOutOtherDevices() {
  const device_token = await askPushToken();
  if (!device_token) return;
  try {
    const { data } = await client.mutate({ mutation: LogoutFromAllDevices, variables: { device_token } });
    const answer = data?.logoutFromAllDevices;
    const refusal = refusalOf(answer);
    if (refusal) showAlert(localizeFns('error'), refusal);
    else showAlert(localizeFns('success'), answer?.message ?? '');
  } catch (error) {
    showAlert(localizeFns('error'), reasonOf(error));
  }
}

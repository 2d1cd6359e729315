import { localizeFns } from '@/foundation/localize';
import { showAlert } from '@/platform/alert';
import { getDeviceId } from '@/platform/device';
import { getPushToken } from '@/platform/push';

async function orElse<Missing>(ask: () => Promise<string>, missing: Missing) {
  try {
    return await ask();
  } catch {
    return missing;
  }
}

/** What a login tells of the device. It goes on without what the device can't give. */
export async function identifyDevice() {
  const [macId, pushToken] = await Promise.all([orElse(getDeviceId, null), orElse(getPushToken, '')]);
  return { macId, pushToken };
}

/** The text by which the push service knows this device; when it can't be had the user is told. */
export async function askPushToken() {
  const pushToken = await orElse(getPushToken, undefined);
  if (pushToken === undefined) {
    showAlert(
      localizeFns('something went wrong'),
      localizeFns('please check your network and try again later'),
    );
  }
  return pushToken;
}

import { getDeviceId } from '@/platform/device';
import { getPushToken } from '@/platform/push';

async function orElse<Missing>(ask: () => Promise<string>, missing: Missing) {
  try {
    return await ask();
  } catch {
    return missing;
  }
}

/** By what the push service knows this device; "" where it can't be had, and whoever logs in or out goes on. */
export const askPushToken = () => orElse(getPushToken, '');

/** What a login tells of the device. It goes on without what the device can't give. */
export async function identifyDevice() {
  const [macId, pushToken] = await Promise.all([orElse(getDeviceId, null), askPushToken()]);
  return { macId, pushToken };
}

import { keptId } from './keptId';

export const platformName: 'android' | 'ios' | 'web' = 'web';

/** The id by which the server knows this device. */
export const getDeviceId = (): Promise<string> => keptId('device_id');

export const deviceModel = (): string => navigator.userAgent;

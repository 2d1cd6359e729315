import { keptId } from './keptId';

/** The text by which the push service knows this installation; a browser has none and keeps a random one. */
export const getPushToken = (): Promise<string> => keptId('push_id');

/** Takes back what the push service has shown, which is nothing in a browser. */
export const clearShownMessages = async () => {};

/** Takes care of notifications that arrive while the application is open. */
export async function setUpPush(): Promise<void> {}

/** Asks for the permission to notify, where a push service would use it. */
export async function askToNotify(): Promise<void> {}

import * as SecureStore from 'expo-secure-store';
import { createPartedStorage } from './phone/partedStorage';

/** Key-value storage that outlives a restart, encrypted by the device. */
export const storage = createPartedStorage({
  getItemAsync: SecureStore.getItemAsync,
  // An iPhone may start the application before somebody has unlocked it again.
  setItemAsync: (name, value) =>
    SecureStore.setItemAsync(name, value, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK }),
  deleteItemAsync: SecureStore.deleteItemAsync,
});

/** No other window writes into the storage of a phone: there is nothing to look out for. */
export const sharedItem = (_key: string): string | null | undefined => undefined;

export const onOtherWindow = (_listener: () => void) => {};

import * as SecureStore from 'expo-secure-store';
import { createPartedStorage } from './phone/partedStorage';

/** Key-value storage that outlives a restart, encrypted by the device. */
export const storage = createPartedStorage(SecureStore);

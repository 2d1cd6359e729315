import { deleteAsync } from 'expo-file-system/legacy';

/** The programs that give out pictures and files leave a copy of their own, and nobody else ever clears it away. */
export const removeCopy = (uri: string) =>
  deleteAsync(uri, { idempotent: true }).catch((error) => console.warn('A file stays on the phone', error));

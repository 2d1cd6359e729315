import { cacheDirectory, deleteAsync } from 'expo-file-system/legacy';

/** Whatever lies elsewhere may be the person's own file: it is never removed. */
export const isCopy = (uri: string) => uri.startsWith(`${cacheDirectory}`);

/** The programs that give out pictures and files leave a copy of their own, and nobody else ever clears it away. */
export async function removeCopy(uri: string) {
  if (!isCopy(uri)) return;
  await deleteAsync(uri, { idempotent: true }).catch((error) =>
    console.warn('A file stays on the phone', error),
  );
}

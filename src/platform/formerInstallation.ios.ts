import { documentDirectory, getInfoAsync, writeAsStringAsync } from 'expo-file-system/legacy';
import { storage } from './storage';

/** A file goes with the application when it is deleted. The encrypted storage of an iPhone doesn't. */
export const MARKER = `${documentDirectory}installed`;

/** Removes a stored entry that an installation before this one has left. */
export async function forgetFormerInstallation(key: string) {
  const { exists } = await getInfoAsync(MARKER);
  if (exists) return;
  await storage.removeItem(key);
  await writeAsStringAsync(MARKER, '');
}

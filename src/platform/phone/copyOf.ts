import { Directory, File } from 'expo-file-system';
import { cacheDirectory } from 'expo-file-system/legacy';
import { randomId } from '../randomId';
import { isCopy, removeCopy } from './removeCopy';

/** The address of the application's own copy of a picked file, which the picker may have made. One from the cloud takes its time. */
export async function copyOf(uri: string, name: string) {
  if (isCopy(uri)) return uri;
  const folder = `${cacheDirectory}DocumentPicker`;
  const copy = `${folder}/${randomId()}${/\.\w{1,9}$/.exec(name)?.[0] ?? ''}`;
  new Directory(folder).create({ idempotent: true });
  try {
    await new File(uri).copy(new File(copy));
  } catch (error) {
    // Some of it may have come.
    await removeCopy(copy);
    throw error;
  }
  return copy;
}

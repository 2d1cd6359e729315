import { cacheDirectory } from 'expo-file-system/legacy';
import { removeCopy } from './phone/removeCopy';
import { StoredFile } from './phone/StoredFile';
import type { UploadFile } from './types';

export type { UploadFile } from './types';

/** Tells the GraphQL client which values of its variables travel as file parts. */
export const isUploadFile = (value: unknown): value is UploadFile => value instanceof StoredFile;

interface Form {
  append(field: string, part: object): void;
}

/**
 * Adds a file to a request under its name as browsers write it. Expo would put all of a part's own name in percent signs, so it has
 * none, and the name of its field goes on with it.
 */
export function appendFile(form: Form, field: string, file: UploadFile) {
  const name = file.name.replace(/["\r\n]/g, encodeURIComponent);
  const part = { type: file.type || 'application/octet-stream', bytes: () => file.bytes() };
  form.append(`${field}"; filename="${name}`, part);
}

/** Clears away the phone's copies of files that have been sent. */
export function discard(sent: readonly UploadFile[]) {
  for (const file of sent) if (file instanceof StoredFile) void removeCopy(file.uri);
}

/** Clears away what was picked or photographed but never sent. */
export function discardPicked() {
  for (const folder of ['DocumentPicker', 'ImageManipulator', 'ImagePicker', 'Camera'])
    void removeCopy(`${cacheDirectory}${folder}`);
}

/** The same file under the name that the service expects. */
export const renamed = (file: UploadFile, name: string): UploadFile =>
  file instanceof StoredFile ? new StoredFile(file.uri, name, file.type) : file;

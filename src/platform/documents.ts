import { getDocumentAsync } from 'expo-document-picker';
import { EncodingType, readAsStringAsync } from 'expo-file-system/legacy';
import { removeCopy } from './phone/removeCopy';
import { StoredFile } from './phone/StoredFile';
import { preparing } from './preparing';
import type { DocumentOptions, PickedFile } from './types';

export type { PickedFile, UploadFile } from './types';

/** One file; null when the user cancels, a failure when it can't be read. */
export async function pickDocument({
  base64 = true,
  isPicture = false,
}: DocumentOptions = {}): Promise<PickedFile | null> {
  const answer = await getDocumentAsync({ type: isPicture ? 'image/*' : '*/*' });
  const document = answer.assets?.[0];
  if (!document) return null;
  const { uri, name, mimeType: type = '' } = document;
  return {
    name,
    type,
    uri,
    data: base64 ? await preparing(contentOf(uri)) : '',
    upload: new StoredFile(uri, name, type),
  };
}

/** In base64. What has been read isn't needed on the phone. */
const contentOf = (uri: string) =>
  readAsStringAsync(uri, { encoding: EncodingType.Base64 }).finally(() => removeCopy(uri));

/** Files are dropped in browsers only. */
export const fileFromDrop = async (_event: unknown, _options?: DocumentOptions): Promise<PickedFile | null> =>
  null;

export const acceptDrops = (_box: unknown, _onDrop: (event: DragEvent) => void) => () => {};

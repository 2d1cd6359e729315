import { type DocumentPickerAsset, getDocumentAsync } from 'expo-document-picker';
import { EncodingType, readAsStringAsync } from 'expo-file-system/legacy';
import { manipulateAsync } from 'expo-image-manipulator';
import { savePicture } from './phone/pictures';
import { removeCopy } from './phone/removeCopy';
import { StoredFile } from './phone/StoredFile';
import { isLargePhoto } from './picture';
import { preparing } from './preparing';
import type { DocumentOptions, PickedFile } from './types';

export type { PickedFile, UploadFile } from './types';

/** One file; null when the user cancels, a failure when it can't be read. */
export async function pickDocument(options: DocumentOptions = {}): Promise<PickedFile | null> {
  const answer = await getDocumentAsync({ type: options.isPicture ? 'image/*' : '*/*' });
  const document = answer.assets?.[0];
  return document ? preparing(asPicked(document, options)) : null;
}

async function asPicked(document: DocumentPickerAsset, { base64 = true, photos }: DocumentOptions) {
  const { uri, name, mimeType: type = '', size = 0 } = document;
  if (photos && isLargePhoto(type, size)) {
    try {
      // Only what has been drawn tells its size the way it is looked at.
      const drawn = await manipulateAsync(uri);
      const options = { ...photos, base64, leavesNoFile: base64 };
      const picture = await savePicture({ ...drawn, fileName: name, mimeType: type }, options);
      void removeCopy(uri);
      return picture;
    } catch (error) {
      console.log('The photo goes out as it is', error);
    }
  }
  return {
    name,
    type,
    uri,
    data: base64 ? await contentOf(uri) : '',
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

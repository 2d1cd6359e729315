import { File } from 'expo-file-system';
import type { UploadFile } from '../types';

/** A file on the phone under the name that the server is to see. Requests read it when they are sent. */
export class StoredFile implements UploadFile {
  constructor(
    readonly uri: string,
    readonly name: string,
    readonly type: string,
  ) {}

  get size() {
    return new File(this.uri).size;
  }

  async bytes() {
    return new Uint8Array(await new File(this.uri).arrayBuffer());
  }
}

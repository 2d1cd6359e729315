/**
 * Declares by hand the upload link and those of its options that may be used here, so that the
 * compiler refuses others.
 */
declare module 'apollo-upload-client/UploadHttpLink.mjs' {
  import { ApolloLink } from '@apollo/client/link';
  import type { UploadFile } from '@/platform/uploads';

  export default class UploadHttpLink extends ApolloLink {
    constructor(options: {
      /**
       * Asked for every operation, so one link can serve several servers.
       */
      uri: (operation: ApolloLink.Operation) => string;
      isExtractableFile?: (value: unknown) => boolean;
      /** Its own unless given. */
      formDataAppendFile?: (form: FormData, field: string, file: UploadFile) => void;
      fetch?: (address: string, request: RequestInit) => Promise<Response>;
      headers?: Record<string, string>;
    });
  }
}

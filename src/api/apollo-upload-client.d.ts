declare module 'apollo-upload-client/UploadHttpLink.mjs' {
  import { ApolloLink } from '@apollo/client/link';

  export default class UploadHttpLink extends ApolloLink {
    constructor(options: {
      uri: (operation: ApolloLink.Operation) => string;
      isExtractableFile?: (value: unknown) => boolean;
      fetch?: (address: string, request: RequestInit) => Promise<Response>;
      headers?: Record<string, string>;
    });
  }
}

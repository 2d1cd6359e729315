import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { ClientAwarenessLink } from '@apollo/client/link/client-awareness';
import UploadHttpLink from 'apollo-upload-client/UploadHttpLink.mjs';
import { OperationTypeNode } from 'graphql';
import { APP_VERSION } from '@/foundation/config';
import { fetchWithin } from '@/foundation/fetchWithin';
import { readSession } from '@/foundation/session';
import { sentOnce } from '@/platform/sentOnce';
import { appendFile, isUploadFile } from '@/platform/uploads';
import { graphqlCache } from './cache';
import { countChanges } from './changes';
import { readFlags } from './flags';
import { serverErrorLink } from './serverErrorLink';
import { isDemoAddress, serverOf } from './servers';

export { clearCache, graphqlCache } from './cache';

/** What is asked for an account that nobody is logged in to yet, and the variable that holds its address. */
const addressIn: Partial<Record<string, string>> = {
  authUser: 'username',
  sendUserEmailVerification: 'email',
  SendUserPhoneVerification: 'phone',
  forgot_Password: 'email',
  requestOTPFromPlatform: 'phone',
};

/**
 * Whose servers the request about to be sent belongs to. An account that nobody is logged in to yet says itself where it
 * belongs, so that neither its password nor the token of the one beside it reaches the other server.
 */
function accountFor({ operationName = '', variables = {} }: Partial<ApolloLink.Operation> = {}) {
  const { token, authForm, userProfile } = readSession().auth;
  const isDemo = isDemoAddress(token ? userProfile.email : authForm.email);
  const added = addressIn[operationName];
  const belongsToDemo = added ? isDemoAddress(variables[added]) : isDemo;
  return belongsToDemo === isDemo ? { token, isDemo } : { token: null, isDemo: belongsToDemo };
}

export const directionalLink = (operation?: ApolloLink.Operation) =>
  `${serverOf(accountFor(operation).isDemo)}/graphql`;

const authHeaderLink = new ApolloLink((operation, forward) => {
  const { token } = accountFor(operation);
  operation.setContext(({ headers }) => ({
    headers: {
      ...headers,
      authorization: `Bearer ${token || null}`,
      app_version: APP_VERSION,
      'x-mac-id': `${readSession().auth.mac_id ?? null}`,
      ...(operation.operationType === OperationTypeNode.MUTATION && sentOnce),
    },
    sentToken: token,
  }));
  return forward(operation);
});

const TIME_OUT = 60_000;

const multipartUploadLink = new UploadHttpLink({
  uri: directionalLink,
  isExtractableFile: isUploadFile,
  formDataAppendFile: appendFile,
  fetch: (address, request) => fetchWithin(TIME_OUT, address, request),
  // Of the newer media type the client would ignore the HTTP status.
  headers: { accept: 'application/json' },
});

export const client = new ApolloClient({
  cache: graphqlCache,
  link: ApolloLink.from([
    countChanges,
    authHeaderLink,
    serverErrorLink,
    readFlags,
    new ClientAwarenessLink(),
    multipartUploadLink,
  ]),
  clientAwareness: { name: 'attendance-mobile-client', version: APP_VERSION },
  queryDeduplication: false,
  devtools: { enabled: false },
  defaultOptions: {
    watchQuery: { fetchPolicy: 'no-cache' },
    query: { fetchPolicy: 'no-cache' },
    mutate: { fetchPolicy: 'no-cache' },
  },
});

import { ApolloClient } from '@apollo/client';
import { ApolloLink } from '@apollo/client/link';
import { ClientAwarenessLink } from '@apollo/client/link/client-awareness';
import UploadHttpLink from 'apollo-upload-client/UploadHttpLink.mjs';
import { APP_VERSION, Config, DEMO_EMAIL_DOMAIN } from '../foundation/config';
import { readSession } from '../foundation/session';
import { isUploadFile } from '../platform/uploads';
import { graphqlCache } from './cache';
import { fetchWithin } from './fetchWithin';
import { serverErrorLink } from './serverErrorLink';

export { clearCache, graphqlCache } from './cache';

const domainOf = (email: string | null | undefined) => email?.trim().split('@')[1];

/** The endpoint for the request about to be sent: accounts of the demo domain have a server of their own. */
export function directionalLink() {
  const { token, authForm, userProfile } = readSession().auth;
  const { email } = token ? userProfile : authForm;
  return `${domainOf(email) === DEMO_EMAIL_DOMAIN ? Config.DEMO_URL : Config.API_URL}/graphql`;
}

const authHeaderLink = new ApolloLink((operation, forward) => {
  const { token, mac_id } = readSession().auth;
  operation.setContext(({ headers }) => ({
    headers: {
      ...headers,
      authorization: `Bearer ${token || null}`,
      app_version: APP_VERSION,
      'x-mac-id': `${mac_id ?? null}`,
    },
    sentToken: token,
  }));
  return forward(operation);
});

const TIME_OUT = 60_000;

/** Files may take as long as they need. */
const fetchAnswer = (address: string, request: RequestInit) =>
  request.body instanceof FormData ? fetch(address, request) : fetchWithin(TIME_OUT, address, request);

const multipartUploadLink = new UploadHttpLink({
  uri: directionalLink,
  isExtractableFile: isUploadFile,
  fetch: fetchAnswer,
  // Of the newer media type the client would ignore the HTTP status.
  headers: { accept: 'application/json' },
});

export const client = new ApolloClient({
  cache: graphqlCache,
  link: ApolloLink.from([authHeaderLink, serverErrorLink, new ClientAwarenessLink(), multipartUploadLink]),
  clientAwareness: { name: 'attendance-mobile-client', version: APP_VERSION },
  queryDeduplication: false,
  devtools: { enabled: false },
  defaultOptions: {
    watchQuery: { fetchPolicy: 'no-cache' },
    query: { fetchPolicy: 'no-cache' },
    mutate: { fetchPolicy: 'no-cache' },
  },
});

import { CombinedGraphQLErrors } from '@apollo/client/errors';

/** The reason that the service itself gave for a failure; empty when it gave none or was never reached. */
export function serverReason(error: unknown) {
  const reason = CombinedGraphQLErrors.is(error) ? error.errors[0]?.extensions?.reason : undefined;
  return typeof reason === 'string' ? reason : '';
}

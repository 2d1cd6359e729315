import { CombinedGraphQLErrors, ServerError, ServerParseError } from '@apollo/client/errors';
import type { ApolloLink } from '@apollo/client/link';
import { ErrorLink } from '@apollo/client/link/error';
import { Observable } from '@apollo/client/utilities';
import { localizeFns } from '@/foundation/localize';
import { dispatchToSession, readSession } from '@/foundation/session';
import { showAlert } from '@/platform/alert';
import { checkForUpdate } from '@/platform/updates';

/** Faults between the two programs, which a newer version of this one may have mended. */
const faultCategories: unknown[] = ['graphql', 'internal'];

async function updateSilently() {
  try {
    await checkForUpdate();
  } catch (failure) {
    console.log('Graphql error', failure);
  }
}

/** Its token is of no use any more: the account leaves the device, and the login form says whose session it was. */
function endSession() {
  const { id, name } = readSession().auth.userProfile;
  dispatchToSession({ type: 'LOG_OUT' });
  dispatchToSession({ type: 'SESSION_ENDED', payload: { id, name } });
}

/** What the user reads when the service refuses the account by HTTP status. */
function endOfSession(body: string) {
  try {
    const message: unknown = JSON.parse(body).errors.message;
    if (typeof message === 'string' && message) return message;
  } catch {
    // A body without a message is no reason to say less.
  }
  return localizeFns('Session Expired');
}

function react(error: Error, operation: ApolloLink.Operation) {
  const first = CombinedGraphQLErrors.is(error) ? error.errors[0] : undefined;
  if (faultCategories.includes(first?.extensions?.category)) return void updateSilently();
  // What is said of an account that has been left meanwhile does not end the present one's session.
  if (operation.getContext().sentToken !== readSession().auth.token) return;

  const isBlocked = ServerError.is(error) && error.statusCode === 401;
  if (!isBlocked && first?.message !== 'Unauthenticated.') return;
  endSession();
  if (isBlocked) showAlert(endOfSession(error.bodyText));
}

const serviceFault = () => localizeFns('Something went wrong. We are working on it, Please try again later.');

/** Failures outside GraphQL, in words for the user. */
function wordsFor(error: Error) {
  if (ServerParseError.is(error)) return serviceFault();
  if (!ServerError.is(error)) return localizeFns('Ensure that your internet connection is working properly');
  if (error.statusCode === 401) return endOfSession(error.bodyText);
  return error.statusCode === 413
    ? localizeFns('This is too large to send. Please choose smaller files.')
    : serviceFault();
}

/** The failure as its caller gets it. */
function reported(error: Error) {
  if (!CombinedGraphQLErrors.is(error)) return new Error(wordsFor(error), { cause: error });

  const [first, ...others] = error.errors;
  if (first?.extensions?.category !== 'internal' || first.message !== 'Internal server error') return error;
  return new CombinedGraphQLErrors({ errors: [{ ...first, message: serviceFault() }, ...others] });
}

/** Reacts to every failure, retries none and hands each on to its caller. */
export const serverErrorLink = new ErrorLink(({ error, operation }) => {
  const failure = reported(error);
  react(error, operation);
  return new Observable((caller) => caller.error(failure));
});

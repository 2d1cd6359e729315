import { localizeFns } from '@/foundation/localize';
import { presentSession } from '@/foundation/session';

/**
 * Called as an action begins that takes several requests; what it answers is called before each further one, and throws once
 * somebody has logged in or out. Nobody goes on for the person before.
 */
export function accountCheck() {
  const session = presentSession();
  return () => {
    if (presentSession() !== session) throw new Error(localizeFns('Session Expired'));
  };
}

/**
 * Waits for what only whoever asked may hear of. Once they have logged out it never comes, be it an answer or a failure: nothing
 * that would follow it happens.
 */
export function unlessLoggedOut<Answer>(asked: Promise<Answer>): Promise<Answer> {
  const session = presentSession();
  const isHere = () => presentSession() === session;
  return new Promise((answer, fail) => {
    asked.then(
      (told) => isHere() && answer(told),
      (error) => isHere() && fail(error),
    );
  });
}

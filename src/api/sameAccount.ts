import { localizeFns } from '@/foundation/localize';
import { readToken } from '@/foundation/session';

/**
 * Called as an action begins that takes several requests; what it answers is called before each further one, and throws once
 * another account is in use. Nobody goes on for the person before.
 */
export function accountCheck() {
  const token = readToken();
  return () => {
    if (readToken() !== token) throw new Error(localizeFns('Session Expired'));
  };
}

import { call } from 'typed-redux-saga';
import { presentSession } from '@/foundation/session';

/** Ends a run whose answer nobody waits for any more. */
export class Abandoned extends Error {}

/** Waits for an answer that is good only until somebody logs in or out. */
export function* forThisAccount<Answer>(ask: () => Promise<Answer>) {
  const session = presentSession();
  try {
    const answer = yield* call(ask);
    if (presentSession() === session) return answer;
  } catch (error) {
    // Where the failure itself has signed the user out, the login screen says so.
    if (presentSession() === session) throw error;
  }
  throw new Abandoned();
}

const beginnings = new Map<string, number>();

/** Has a list begin anew: no page joins it that is on its way. */
export function beginList(list: string) {
  const beginning = (beginnings.get(list) ?? 0) + 1;
  beginnings.set(list, beginning);
  return beginning;
}

/** Waits for a page of a list. It is good only until the list begins anew, with another first page. */
export function* forThisList<Page>(list: string, page: number | undefined, ask: () => Promise<Page>) {
  const own = (page ?? 1) > 1 ? (beginnings.get(list) ?? 0) : beginList(list);
  const isShown = () => (beginnings.get(list) ?? 0) === own;
  try {
    const answer = yield* forThisAccount(ask);
    if (isShown()) return answer;
  } catch (error) {
    if (isShown()) throw error;
  }
  throw new Abandoned();
}

let attempts = 0;
const filledBy = new Map<string, number>();

/**
 * Several workers fill the same list. The result tells whether this one's answer may: not after the answer to a newer
 * attempt. An attempt that fails stands in nobody's way.
 */
export function beginAttempt(list: string) {
  attempts += 1;
  const attempt = attempts;
  return () => {
    if (attempt < (filledBy.get(list) ?? 0)) return false;
    filledBy.set(list, attempt);
    return true;
  };
}

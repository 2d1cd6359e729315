import { call, select } from 'typed-redux-saga';
import { sessionEnds } from '@/api/errors';
import type { RootState } from '../store';

/** Ends a run whose answer nobody waits for any more. */
export class Outdated extends Error {}

const currentToken = (state: RootState) => state.auth.token;

/** Waits for an answer that is good only for the account that asked for it. */
export function* forThisAccount<Answer>(ask: () => Promise<Answer>) {
  const token = yield* select(currentToken);
  try {
    const answer = yield* call(ask);
    if ((yield* select(currentToken)) === token) return answer;
  } catch (error) {
    // Whoever was signed out by the failure itself is told why.
    const isTheEnd = error instanceof Error && sessionEnds.has(error);
    if (isTheEnd || (yield* select(currentToken)) === token) throw error;
  }
  throw new Outdated();
}

const beginnings = new Map<string, number>();

/** Waits for a page of a list. It is good only until the list begins anew, with another first page. */
export function* forThisList<Page>(list: string, page: number | undefined, ask: () => Promise<Page>) {
  const begun = beginnings.get(list) ?? 0;
  const own = (page ?? 1) > 1 ? begun : begun + 1;
  beginnings.set(list, own);
  const isShown = () => beginnings.get(list) === own;
  try {
    const answer = yield* forThisAccount(ask);
    if (isShown()) return answer;
  } catch (error) {
    if (isShown()) throw error;
  }
  throw new Outdated();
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

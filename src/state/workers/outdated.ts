import { call, select } from 'typed-redux-saga';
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
    const present = yield* select(currentToken);
    // Whoever was signed out by the failure itself is told why.
    if (!present || present === token) throw error;
  }
  throw new Outdated();
}

const newestAttempts = new Map<string, object>();

/** Several workers fill the same list: only the newest attempt may. The result tells whether this still is the newest. */
export function beginAttempt(list: string) {
  const attempt = {};
  newestAttempts.set(list, attempt);
  return () => newestAttempts.get(list) === attempt;
}

import { useState } from 'react';
import { type KnownAttempts as Attempts, attemptsOn } from './entries';

/** What the forms of one kind know of what was sent from them. */
export interface KnownAttempts extends Attempts {
  /** What was saved after its form had been left: the next one in view tells it. */
  savedUnseen?: string;
}

/**
 * What was sent outlives its form, which may be closed before the answer comes, or after it was lost: the next form of that kind,
 * and about the same things, goes on from there, also after a new login. Another account begins with its own.
 */
export function useAttempts(kind: string, ...about: unknown[]): KnownAttempts {
  const [attempts] = useState(() => attemptsOn(kind, ...about));
  return attempts;
}

import { useState } from 'react';
import type { Attempts } from '@/api/sendNew';
import type { LastAttempt } from '@/api/sendOnce';
import { readProfile } from '@/foundation/session';

/** What the forms of one kind know of what was sent from them. */
export interface KnownAttempts extends Attempts, LastAttempt {
  /** What was saved after its form had been left: the next one in view tells it. */
  savedUnseen?: string;
}

const known = new Map<string, KnownAttempts>();

/**
 * What was sent outlives its form, which may be closed before the answer comes, or after it was lost: the next form of that kind,
 * and about the same things, goes on from there, also after a new login. Another account begins with its own.
 */
export function useAttempts(kind: string, ...about: unknown[]): KnownAttempts {
  const [attempts] = useState(() => {
    const key = JSON.stringify([readProfile()?.id, kind, ...about]);
    const present = known.get(key) ?? {};
    known.set(key, present);
    return present;
  });
  return attempts;
}

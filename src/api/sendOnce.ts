import { isLost, unlessRefused } from './errors';
import { accountCheck } from './sameAccount';

/** What a dialog or form knows of its last attempt. Each that opens begins with an empty one. */
export interface LastAttempt {
  /** Its answer was lost, and nobody could tell yet whether it counted. */
  isOpen?: boolean;
}

interface KnownChange<Answer> {
  send: () => Promise<Answer>;
  /** Whether what is to be changed says by now what is being sent. */
  isDone: () => Promise<boolean>;
}

/**
 * Sends what must count once: after a lost answer it tells itself whether it did. Where that look fails too, the next attempt
 * looks before it sends again. Answers true where only the look knows. What others may have changed meanwhile takes `sendChange`.
 */
export async function sendOnce<Answer>(
  last: LastAttempt,
  { send, isDone }: KnownChange<Answer>,
): Promise<Answer | true> {
  const checkAccount = accountCheck();
  if (last.isOpen) {
    const wasDone = await unlessRefused(isDone);
    checkAccount();
    last.isOpen = false;
    if (wasDone) return true;
  }
  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) throw error;
    last.isOpen = true;
    checkAccount();
    const wasDone = await isDone().catch(() => false);
    checkAccount();
    if (!wasDone) throw error;
    last.isOpen = false;
    return true;
  }
}

import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { ifTold, isLost, unlessRefused } from './errors';
import { accountCheck } from './sameAccount';

/** What is known of an attempt whose answer was lost, and of which nobody could tell yet whether it counted. */
export interface Doubt {
  /** The user wants it sent once more, whatever became of it. */
  mayRepeat?: boolean;
}

/** Nothing goes out before the user has agreed to it: `useChange` asks, and sends again. */
export class MustAgree extends Error {
  constructor(
    question: string,
    readonly agree: () => void,
  ) {
    super(localizeFns(question));
  }
}

/** Nobody can look whether the last attempt counted. Whether to save once more is for the user to say. */
export class MayBeSaved extends MustAgree {
  constructor(doubt: Doubt) {
    super(textKey('It may have been saved already. Save it again?'), () => {
      doubt.mayRepeat = true;
    });
  }
}

/** What a dialog or form knows of its last attempt. Each that opens begins with an empty one. */
export interface LastAttempt {
  doubt?: Doubt;
}

interface KnownChange<Answer> {
  send: () => Promise<Answer>;
  /** Whether what is to be changed says by now what is being sent; nothing where nobody can tell. */
  isDone: () => Promise<boolean | undefined>;
}

/**
 * Sends what must count once: after a lost answer it tells itself whether it did. Where that look fails too, the next attempt
 * looks before it sends again, and where nobody can tell then either, the user says. Answers true where only the look knows. What
 * others may have changed meanwhile takes `sendChange`.
 */
export async function sendOnce<Answer>(
  last: LastAttempt,
  { send, isDone }: KnownChange<Answer>,
): Promise<Answer | true> {
  const checkAccount = accountCheck();
  const { doubt } = last;
  if (doubt) {
    const wasDone = await unlessRefused(isDone);
    checkAccount();
    if (wasDone === undefined && !doubt.mayRepeat) throw new MayBeSaved(doubt);
    last.doubt = undefined;
    if (wasDone) return true;
  }
  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) throw error;
    last.doubt = {};
    checkAccount();
    const wasDone = await ifTold(isDone);
    checkAccount();
    if (!wasDone) throw error;
    last.doubt = undefined;
    return true;
  }
}

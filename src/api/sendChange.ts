import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { isLost } from './errors';
import { accountCheck } from './sameAccount';
import { SavedAfterAll } from './sendNew';
import { sendOnce } from './sendOnce';

/** What a form or a card knows of a record that is changed there. Each that opens begins with what it shows. */
export interface Known<Present> {
  /** What the user has been shown. After a refusal because of others it is what they have made of it. */
  shown: Present;
  /** Whether it says what one's own last attempt sent, where the answer was lost and nobody could tell yet. */
  isOwn?: (present: Present | undefined) => boolean;
  /** All that was entered then, as text. */
  entry?: string;
}

/** Somebody else has changed the record since the user was shown it, and nothing was sent. */
export class ChangedMeanwhile extends Error {
  constructor() {
    super(localizeFns(textKey('Somebody else has changed it meanwhile, so nothing was saved')));
  }
}

/** What the service refused of records that weren't found: they may be gone. */
const refusedUnfound = new WeakSet<object>();

export const isRefusedUnfound = (error: unknown) => error instanceof Error && refusedUnfound.has(error);

/** Whether a failure says that what the user looks at no longer holds. */
export const isOutdated = (error: unknown) => error instanceof ChangedMeanwhile || isRefusedUnfound(error);

interface Change<Present, Answer> {
  /** What the record says now; nothing where it isn't found, which is for the service to judge. */
  lookUp: () => Promise<Present | undefined>;
  /** Whether it says what is being sent. A record that was found and is no longer there says nothing. */
  isDone: (present: Present | undefined) => boolean;
  /** All that is entered, where the record tells less: a form that was changed since is not the one that was lost. */
  entered?: unknown;
  send: () => Promise<Answer>;
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Changes a record, once, and only what the user has seen of it. Where it is already as wanted, nothing is sent: answers true, as
 * after a lost answer to a change that counted. Nothing goes on in the name of another account.
 */
export async function sendChange<Present, Answer>(
  known: Known<Present>,
  { lookUp, isDone, entered, send }: Change<Present, Answer>,
): Promise<Answer | true> {
  const checkAccount = accountCheck();
  const entry = JSON.stringify(entered);
  const present = await lookUp();
  checkAccount();

  if (present !== undefined && !isSame(present, known.shown)) {
    const isWanted = isDone(present) && entry === known.entry;
    const isOwn = known.isOwn?.(present);
    known.shown = present;
    if (isWanted) return true;
    throw isOwn ? new SavedAfterAll() : new ChangedMeanwhile();
  }

  async function hasCounted() {
    const now = await lookUp();
    // What was never found can't be told to be gone.
    return (present ?? now) !== undefined && isDone(now);
  }
  try {
    return await sendOnce({}, { send, isDone: hasCounted });
  } catch (error) {
    if (isLost(error)) Object.assign(known, { isOwn: isDone, entry });
    else if (present === undefined && error instanceof Error) refusedUnfound.add(error);
    throw error;
  }
}

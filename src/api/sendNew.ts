import { localizeFns } from '@/foundation/localize';
import { isLost, unlessRefused } from './errors';
import { accountCheck } from './sameAccount';

interface Named {
  id?: string | number | null;
}

/** What a form knows of its attempts until it is done. Each form that opens begins with an empty one. */
export interface Attempts {
  /** Looks whether the last attempt, whose answer was lost, has made a record after all. */
  lookForLost?: () => Promise<string | undefined>;
  /** What was entered in that attempt, as text. */
  lostEntry?: string;
}

interface NewRecord<Answer, Row> {
  send: () => Promise<Answer>;
  /** The records among which the new one will stand. */
  list: () => Promise<readonly Row[]>;
  /** Whether a record says what is being sent: whose, when, how much. It may ask for what the list leaves out. */
  isSent: (row: Row) => boolean | Promise<boolean>;
  /** All that is entered, where the records tell less: a form that was changed since is not the one that was lost. */
  entered?: unknown;
}

/** The form was changed since its lost attempt, which counted. Whether both are wanted is for the user to say. */
export const savedAfterAll = () =>
  new Error(localizeFns('Your first entry was saved after all. Look at it before you save again.'));

const idOf = ({ id }: Named) => String(id);

/**
 * Sends something new, once. After a lost answer it looks among the records for one that wasn't there before and says what was
 * sent; where that look fails too, the next attempt looks again before it sends again.
 */
export async function sendNew<Answer, Row extends Named>(
  attempts: Attempts,
  { send, list, isSent, entered }: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const checkAccount = accountCheck();
  const entry = JSON.stringify(entered);
  const madeBefore = await attempts.lookForLost?.();
  // Who may not see the records can still make one. Without a connection nothing is sent that nobody could look for.
  const before = await unlessRefused(list);
  if (madeBefore !== undefined) {
    const made = before?.find((row) => idOf(row) === madeBefore);
    const isSame = made && entry === attempts.lostEntry && (await isSent(made));
    attempts.lookForLost = undefined;
    if (isSame) return made;
    throw savedAfterAll();
  }
  attempts.lookForLost = undefined;
  checkAccount();

  const known = before && new Set(before.map(idOf));
  async function find() {
    // Where the former records are unknown, none can be told to be new.
    const unknown = known ? (await list()).filter((row) => !known.has(idOf(row))) : [];
    for (const row of unknown) if (await isSent(row)) return row;
    return undefined;
  }
  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) throw error;
    attempts.lostEntry = entry;
    attempts.lookForLost = async () => {
      const made = await unlessRefused(find);
      return made && idOf(made);
    };
    const made = await find().catch(() => undefined);
    if (!made) throw error;
    attempts.lookForLost = undefined;
    return made;
  }
}

import { textKey } from '../foundation/i18n';
import { localizeFns } from '../foundation/localize';
import { isLost } from './errors';

interface Named {
  id?: string | number | null;
}

/** What a form knows of its attempts until it is done. Each form that opens begins with an empty one. */
export interface Attempts {
  /** Looks whether the last attempt, whose answer was lost, has made a record after all. */
  lookForLost?: () => Promise<string | undefined>;
}

interface NewRecord<Answer, Row> {
  send: () => Promise<Answer>;
  /** The records among which the new one will stand. */
  list: () => Promise<readonly Row[]>;
  /** Whether a record says what is being sent: whose, when, how much. */
  isSent: (row: Row) => boolean;
}

const idOf = ({ id }: Named) => String(id);

/**
 * Sends something new, once. After a lost answer it looks among the records for one that wasn't there before and says what was
 * sent; where that look fails too, the next attempt looks again before it sends again.
 */
export async function sendNew<Answer, Row extends Named>(
  attempts: Attempts,
  { send, list, isSent }: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const madeBefore = await attempts.lookForLost?.();
  // Who may not see the records can still make one. Without a connection nothing is sent that nobody could look for.
  const before = await list().catch((error) => {
    if (isLost(error)) throw error;
    return [];
  });
  attempts.lookForLost = undefined;
  if (madeBefore !== undefined) {
    const made = before.find((row) => idOf(row) === madeBefore);
    if (made && isSent(made)) return made;
    // The form was changed since. Whether both are wanted is for the user to say.
    throw new Error(
      localizeFns(textKey('Your first entry was saved after all. Look at it before you save again.')),
    );
  }

  const known = new Set(before.map(idOf));
  const find = async () => (await list()).find((row) => !known.has(idOf(row)) && isSent(row));
  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) throw error;
    attempts.lookForLost = async () => {
      const made = await find();
      return made && idOf(made);
    };
    const made = await find().catch(() => undefined);
    if (!made) throw error;
    attempts.lookForLost = undefined;
    return made;
  }
}

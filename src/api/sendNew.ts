import { localizeFns } from '@/foundation/localize';
import { isLost, unlessRefused } from './errors';
import { accountCheck } from './sameAccount';

interface Named {
  id?: string | number | null;
}

/** What the forms of one kind know of their attempts. */
export interface Attempts {
  /** What is on its way, as text, and whether it will have been saved. */
  underWay?: { entry: string; isSaved: Promise<boolean> };
  /** Looks whether the last attempt, whose answer was lost, has made a record after all. */
  lookForLost?: () => Promise<string | undefined>;
  /** What was entered in that attempt, as text. */
  lostEntry?: string;
  /** The answer to the last attempt was lost, and no list that the user may read would show its record. */
  isUntold?: boolean;
}

interface NewRecord<Answer, Row> {
  send: () => Promise<Answer>;
  /** The records among which the new one will stand; nothing where the user may read no such list. */
  list: () => Promise<readonly Row[] | undefined>;
  /** Whether a record says what is being sent: whose, when, how much. It may ask for what the list leaves out. */
  isSent: (row: Row) => boolean | Promise<boolean>;
  /** All that is entered, where the records tell less: a form that was changed since is not the one that was lost. */
  entered?: unknown;
  /** Whether it may be sent again where nobody can look what became of the last attempt; `MayBeSaved` asks for a yes. */
  mayRepeat?: boolean;
}

/** Nobody can look whether the last attempt counted. Whether to save once more is for the user to say. */
export class MayBeSaved extends Error {
  constructor() {
    super(localizeFns('It may have been saved already. Save it again?'));
  }
}

/** The form was changed since its lost attempt, which counted. Whether both are wanted is for the user to say. */
export class SavedAfterAll extends Error {
  constructor() {
    super(localizeFns('Your first entry was saved after all. Look at it before you save again.'));
  }
}

const idOf = ({ id }: Named) => String(id);

/**
 * Sends something new, once. After a lost answer it looks among the records for one that wasn't there before and says what was
 * sent; where that look fails too, the next attempt looks again before it sends again. What is on its way from another form isn't
 * sent beside it.
 */
export async function sendNew<Answer, Row extends Named>(
  attempts: Attempts,
  record: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const checkAccount = accountCheck();
  const entry = JSON.stringify(record.entered);
  if (entry && attempts.underWay?.entry === entry && (await attempts.underWay.isSaved))
    throw new SavedAfterAll();
  checkAccount();
  const sending = sendAfterLost(attempts, record);
  const isSaved = sending.then(
    () => true,
    () => false,
  );
  attempts.underWay = { entry, isSaved };
  try {
    return await sending;
  } finally {
    if (attempts.underWay.isSaved === isSaved) attempts.underWay = undefined;
  }
}

async function sendAfterLost<Answer, Row extends Named>(
  attempts: Attempts,
  { send, list, isSent, entered, mayRepeat = true }: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  if (attempts.isUntold && !mayRepeat) throw new MayBeSaved();
  attempts.isUntold = false;
  const checkAccount = accountCheck();
  const entry = JSON.stringify(entered);
  const madeBefore = await attempts.lookForLost?.();
  // Who may not see the records can still make one. Without a connection nothing is sent that nobody could look for.
  const before = await unlessRefused(list);
  checkAccount();
  if (madeBefore !== undefined) {
    const made = before?.find((row) => idOf(row) === madeBefore);
    const isSame = made && entry === attempts.lostEntry && (await isSent(made));
    attempts.lookForLost = undefined;
    if (isSame) return made;
    throw new SavedAfterAll();
  }
  attempts.lookForLost = undefined;

  const known = before && new Set(before.map(idOf));
  async function find() {
    // Where the former records are unknown, none can be told to be new.
    const unknown = known ? ((await list()) ?? []).filter((row) => !known.has(idOf(row))) : [];
    for (const row of unknown) if (await isSent(row)) return row;
    return undefined;
  }
  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) throw error;
    attempts.lostEntry = entry;
    attempts.isUntold = !known;
    attempts.lookForLost = async () => {
      const made = await unlessRefused(find);
      return made && idOf(made);
    };
    checkAccount();
    const made = await find().catch(() => undefined);
    checkAccount();
    if (!made) throw error;
    attempts.lookForLost = undefined;
    return made;
  }
}

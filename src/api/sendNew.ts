import { localizeFns } from '@/foundation/localize';
import { withoutGaps } from '@/foundation/withoutGaps';
import { isLost, unlessRefused } from './errors';
import { hasMorePages, type ListPage } from './lookInLists';
import { accountCheck } from './sameAccount';
import { type Doubt, MayBeSaved } from './sendOnce';

interface Named {
  id?: string | number | null;
}

/** An attempt whose answer was lost. */
interface LostAttempt extends Doubt {
  /** What was entered, as text. */
  entry: string | undefined;
  /** Looks whether it has made a record after all: answers its id, `null` where it surely made none, nothing where nobody can tell. */
  look: () => Promise<string | null | undefined>;
}

/** What the forms of one kind know of their attempts. */
export interface Attempts {
  /** What is on its way, as text, and whether it will have been saved. */
  underWay?: { entry: string; isSaved: Promise<boolean> };
  lost?: readonly LostAttempt[];
}

interface NewRecord<Answer, Row> {
  send: () => Promise<Answer>;
  /** The first page of the list on which the new record will stand; nothing where the user may read none. */
  list: () => Promise<ListPage<Row> | null | undefined>;
  /**
   * Whether a record says what is being sent: whose, when, how much. Nothing where it doesn't tell enough (`saysWhatWasSent`). It may
   * ask for what the list leaves out.
   */
  isSent: (row: Row) => boolean | undefined | Promise<boolean | undefined>;
  /** All that is entered, where the records tell less: a form that was changed since is not the one that was lost. */
  entered?: unknown;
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
 * sent; where that look fails too, the next attempt looks again before it sends again, and where nobody can tell then either, the
 * user says. What is on its way from another form isn't sent beside it.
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
  { send, list, isSent, entered }: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const checkAccount = accountCheck();
  const entry = JSON.stringify(entered);
  // Who may not see the records can still make one. Without a connection nothing is sent that nobody could look for.
  const before = await unlessRefused(list);
  checkAccount();
  const rowsBefore = before?.data && withoutGaps(before.data);

  const forget = (known: LostAttempt) => {
    attempts.lost = attempts.lost?.filter((one) => one !== known);
  };
  for (const lost of attempts.lost ?? []) {
    const made = await lost.look();
    checkAccount();
    if (made === undefined) {
      // Something else is no repetition. The doubt stays for whoever enters the same again.
      if (lost.entry !== entry) continue;
      if (!lost.mayRepeat) throw new MayBeSaved(lost);
    }
    forget(lost);
    if (!made) continue;
    const row = rowsBefore?.find((one) => idOf(one) === made);
    if (row && entry === lost.entry && (await isSent(row))) return row;
    throw new SavedAfterAll();
  }

  const known = rowsBefore && new Set(rowsBefore.map(idOf));
  async function look() {
    const present = await list();
    // Where the former records are unknown, none can be told to be new.
    if (!known || !present?.data) return undefined;
    let isSure = hasMorePages(present) === false;
    for (const row of withoutGaps(present.data)) {
      if (known.has(idOf(row))) continue;
      const isIt = await isSent(row);
      if (isIt) return row;
      isSure &&= isIt === false;
    }
    return isSure ? null : undefined;
  }
  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) throw error;
    const lost: LostAttempt = {
      entry,
      async look() {
        const made = await unlessRefused(look);
        return made && idOf(made);
      },
    };
    attempts.lost = [...(attempts.lost ?? []), lost];
    checkAccount();
    const made = await look().catch(() => undefined);
    checkAccount();
    if (!made) throw error;
    forget(lost);
    return made;
  }
}

import { localizeFns } from '@/foundation/localize';
import { markOfEntry } from '@/foundation/markOf';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ifTold, isLost, unlessRefused } from './errors';
import { hasMorePages, type ListPage } from './lookInLists';
import { accountCheck } from './sameAccount';
import { type Doubt, MayBeSaved } from './sendOnce';

interface Named {
  id?: string | number | null;
}

/** An attempt whose answer was lost. */
interface LostAttempt extends Doubt {
  /** The mark of what was entered. */
  entry: number;
  /** Something else has been sent since: it concerns only whoever enters the same again. */
  isPast?: boolean;
  /** Looks whether it has made a record after all: answers its id, `null` where it surely made none, nothing where nobody can tell. */
  look: () => Promise<string | null | undefined>;
}

/** What the forms of one kind know of their attempts. */
export interface Attempts {
  /** What is on its way, by its mark, and whether it will have been saved. */
  underWay?: readonly { entry: number; isSaved: Promise<boolean> }[];
  lost?: readonly LostAttempt[];
  /** Hears of all that may have been saved without an answer, should this be the last moment of the page. */
  keep?: (entries: readonly number[]) => void;
}

/** Of an attempt of the page before: nobody knows what the list held by then. Who enters the same again is asked. */
export const lostWithPage = (entry: number): LostAttempt => ({
  entry,
  isPast: true,
  look: async () => undefined,
});

interface NewRecord<Answer, Row> {
  send: () => Promise<Answer>;
  /** The first page of the list on which the new record will stand; nothing where the user may read none. */
  list: () => Promise<ListPage<Row> | null | undefined>;
  /** Whether a record says what is being sent: whose, when, how much. It may ask for what the list leaves out. */
  isSent: (row: Row) => boolean | Promise<boolean>;
  /** All that is entered: a form that was changed since is not the one that was lost. */
  entered: unknown;
}

/** The form was changed since its lost attempt, which counted. Whether both are wanted is for the user to say. */
export class SavedAfterAll extends Error {
  constructor() {
    super(localizeFns('Your first entry was saved after all. Look at it before you save again.'));
  }
}

const idOf = ({ id }: Named) => String(id);

function setUnderWay(attempts: Attempts, underWay: NonNullable<Attempts['underWay']>) {
  attempts.underWay = underWay;
  attempts.keep?.([...underWay, ...(attempts.lost ?? [])].map(({ entry }) => entry));
}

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
  const entry = markOfEntry(record.entered);
  const same = attempts.underWay?.find((one) => one.entry === entry);
  if (same && (await same.isSaved)) throw new SavedAfterAll();
  checkAccount();
  const sending = sendAfterLost(attempts, entry, record);
  const isSaved = sending.then(
    () => true,
    () => false,
  );
  const own = { entry, isSaved };
  setUnderWay(attempts, [...(attempts.underWay ?? []), own]);
  try {
    const answer = await sending;
    for (const lost of attempts.lost ?? []) lost.isPast = true;
    return answer;
  } finally {
    setUnderWay(
      attempts,
      (attempts.underWay ?? []).filter((one) => one !== own),
    );
  }
}

async function sendAfterLost<Answer, Row extends Named>(
  attempts: Attempts,
  entry: number,
  { send, list, isSent }: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const checkAccount = accountCheck();
  const doubtful = (attempts.lost ?? []).filter((lost) => !lost.isPast || lost.entry === entry);
  // Who may not see the records can still make one. Without a connection nothing is sent that nobody could look for.
  const [before, ...outcomes] = await Promise.all([
    unlessRefused(list),
    ...doubtful.map((lost) => lost.look()),
  ]);
  checkAccount();
  const rowsBefore = before?.data && withoutGaps(before.data);

  const forget = (known: LostAttempt) => {
    attempts.lost = attempts.lost?.filter((one) => one !== known);
  };
  for (const [place, lost] of doubtful.entries()) {
    const made = outcomes[place];
    const isSame = lost.entry === entry;
    if (made === undefined) {
      // Something else is no repetition. The doubt stays for whoever enters the same again.
      if (!isSame) continue;
      if (!lost.mayRepeat) throw new MayBeSaved(lost);
    }
    forget(lost);
    if (!made) continue;
    const row = isSame && rowsBefore?.find((one) => idOf(one) === made);
    if (row) return row;
    throw new SavedAfterAll();
  }

  const known = rowsBefore && new Set(rowsBefore.map(idOf));
  async function look() {
    const present = await list();
    // Where the former records are unknown, none can be told to be new.
    if (!known || !present?.data) return undefined;
    const added = withoutGaps(present.data).filter((row) => !known.has(idOf(row)));
    for (const row of added) if (await isSent(row)) return row;
    // Surely nothing was made where the whole list has nothing new: the service may tell a record in another way than it was sent.
    return added.length === 0 && hasMorePages(present) === false ? null : undefined;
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
    const made = await ifTold(look);
    checkAccount();
    if (!made) throw error;
    forget(lost);
    return made;
  }
}

import { localizeFns } from '@/foundation/localize';
import { markOfEntry } from '@/foundation/markOf';
import { SOON, type Unanswered } from '@/foundation/pageEntries';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ifTold, isLost, unlessRefused } from './errors';
import { hasMorePages, type ListPage } from './lookInLists';
import { accountCheck } from './sameAccount';
import { type Doubt, MayBeSaved } from './sendOnce';

interface Named {
  id?: string | number | null;
}

/** In place of the time at which it went out: something else has been sent since. It concerns only whoever enters the same again. */
const PAST = 0;

/** An attempt whose answer was lost. */
interface LostAttempt extends Unanswered {
  /**
   * Looks whether it has made a record after all: answers its id, `null` where it surely made none, nothing where nobody can tell. Those of
   * the page before have none: nobody knows what the list held by then.
   */
  look?: () => Promise<string | null | undefined>;
  /** The form in which somebody has said that it may be repeated. */
  repeatedIn?: string;
}

/** What the forms of one kind know of their attempts. */
export interface Attempts {
  /** The form that sends. Whoever gives one up may want the same once more in the next. */
  form?: string;
  /** Throws what the user has to agree to first. It is called last: nobody is asked about what doesn't go out at all. */
  check?: () => void;
  /** What is on its way, whether it has left the device, and whether it will have been saved. */
  underWay?: readonly (Unanswered & { isOut: boolean; isSaved: Promise<boolean> })[];
  lost?: readonly LostAttempt[];
  /** What the user was asked about last, and whether it may go out once more. */
  asked?: Doubt & Pick<Unanswered, 'entry'>;
  /** Hears of all that may have been saved without an answer, should this be the last moment of the page. The next one has it `lost`. */
  keep?: (sent: Unanswered[]) => void;
}

type Test<Row> = (row: Row) => boolean | Promise<boolean>;

interface NewRecord<Answer, Row> {
  send: () => Promise<Answer>;
  /** The first page of the list on which the new record will stand; nothing where the user may read none. */
  list: () => Promise<ListPage<Row> | null | undefined>;
  /** Whether a record says what is being sent: whose, when, how much. It may ask for what the list leaves out. */
  isSent: Test<Row>;
  /** The same for whoever types it anew, where they would never enter all of it alike. */
  isLike?: Test<Row>;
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
  const open = [...(attempts.lost ?? []), ...underWay.filter(({ isOut }) => isOut)];
  attempts.keep?.(open.map(({ entry, form, sentAt }) => ({ entry, form, sentAt })));
}

/**
 * Sends something new, once. After a lost answer it looks among the records for one that wasn't there before and says what was
 * sent; where that look fails too, the next attempt looks again before it sends again, and where nobody can tell then either, or the
 * same is entered in another form, the user says. What is on its way from another form isn't sent beside it.
 */
export async function sendNew<Answer, Row extends Named>(
  attempts: Attempts,
  record: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const checkAccount = accountCheck();
  const { form, check } = attempts;
  const entry = markOfEntry(record.entered);
  const same = attempts.underWay?.find((one) => one.entry === entry);
  if (same && (await same.isSaved)) throw new SavedAfterAll();
  checkAccount();
  const sending: Promise<Answer | Row> = sendAfterLost(attempts, entry, {
    ...record,
    send() {
      check?.();
      // Should the page go before, nobody has to be asked about it.
      own.isOut = true;
      setUnderWay(attempts, attempts.underWay ?? []);
      return record.send();
    },
  });
  const isSaved = sending.then(
    () => true,
    () => false,
  );
  const own = { entry, form, sentAt: Date.now(), isOut: false, isSaved };
  setUnderWay(attempts, [...(attempts.underWay ?? []), own]);
  try {
    const answer = await sending;
    for (const lost of attempts.lost ?? []) lost.sentAt = PAST;
    return answer;
  } finally {
    setUnderWay(
      attempts,
      (attempts.underWay ?? []).filter((one) => one !== own),
    );
  }
}

/** Where nobody can tell whether it would go out a second time, the user says. One yes is for all attempts that it may repeat. */
async function askAboutLost(attempts: Attempts, entry: number, isListed: () => Promise<boolean>) {
  const { asked, form } = attempts;
  const lost = (attempts.lost ?? []).filter((one) => form === undefined || one.repeatedIn !== form);
  const isRecent = ({ sentAt }: LostAttempt) => Date.now() - sentAt < SOON;
  // A form that came back with the next page can't look any more: what it says by now may be meant in place of what it has sent.
  const isReplaced = (one: LostAttempt) => !one.look && form !== undefined && one.form === form;
  const isOfThisForm = (one: LostAttempt) => one.look && one.form === form;
  const mayBeTypedAnew = (one: LostAttempt) => !isOfThisForm(one) && isRecent(one);
  // Something else is no repetition. The doubt stays for whoever enters the same again.
  const isRepeated = lost.some((one) => one.entry === entry || isReplaced(one));
  if (!isRepeated && !(lost.some(mayBeTypedAnew) && (await unlessRefused(isListed)))) return;
  if (asked?.entry !== entry || !asked.mayRepeat) {
    attempts.asked = { entry };
    throw new MayBeSaved(attempts.asked);
  }
  attempts.asked = undefined;
  attempts.lost = attempts.lost
    ?.filter((one) => one.entry !== entry)
    .map((one) => (isOfThisForm(one) ? one : { ...one, form: undefined, sentAt: PAST, repeatedIn: form }));
}

async function sendAfterLost<Answer, Row extends Named>(
  attempts: Attempts,
  entry: number,
  { send, list, isSent, isLike = isSent }: NewRecord<Answer, Row>,
): Promise<Answer | Row> {
  const checkAccount = accountCheck();
  const { form } = attempts;
  const doubtful = (attempts.lost ?? []).filter((lost) => lost.sentAt !== PAST || lost.entry === entry);
  // Who may not see the records can still make one. Without a connection nothing is sent that nobody could look for.
  const [before, ...outcomes] = await Promise.all([
    unlessRefused(list),
    ...doubtful.map((lost) => lost.look?.()),
  ]);
  checkAccount();
  const rowsBefore = before?.data && withoutGaps(before.data);

  const forget = (known: LostAttempt) => {
    attempts.lost = attempts.lost?.filter((one) => one !== known);
  };
  for (const [place, lost] of doubtful.entries()) {
    const made = outcomes[place];
    // Whoever gave its form up has seen it in the list, and may want the same twice.
    if (made === undefined || (made && lost.form !== form)) continue;
    forget(lost);
    if (!made) continue;
    const row = lost.entry === entry && rowsBefore?.find((one) => idOf(one) === made);
    if (row) return row;
    throw new SavedAfterAll();
  }

  await askAboutLost(attempts, entry, async () => {
    for (const row of rowsBefore ?? []) if (await isLike(row)) return true;
    return false;
  });
  checkAccount();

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
      form,
      sentAt: Date.now(),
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

import { textKey } from '@/foundation/i18n';
import { localizeFns } from '@/foundation/localize';
import { readProfile } from '@/foundation/session';
import { isAlike, textOf } from './alike';
import { ifTold, isLost, unlessRefused } from './errors';
import { Gone } from './lookInLists';
import { accountCheck } from './sameAccount';
import { SavedAfterAll } from './sendNew';
import { type Doubt, MayBeSaved } from './sendOnce';

/** One's own last attempt, where the answer was lost and nobody could tell yet whether it counted. */
interface LostChange<Present> extends Doubt {
  /** Whether a record says what was sent then. */
  isOwn: (present: Present | Gone) => boolean;
  /** All that was entered then, as text. */
  entry: string | undefined;
}

/** What a form or a card knows of a record that is changed there. Each that opens begins with what it shows. */
export interface Known<Present> {
  /** What the user has been shown. After a refusal because of others it is what they have made of it. */
  shown: Present;
  lost?: LostChange<Present>;
}

/** Somebody else has changed the record since the user was shown it, and nothing was sent. */
export class ChangedMeanwhile extends Error {
  constructor(
    /** It no longer exists. */
    readonly isGone = false,
  ) {
    super(localizeFns(textKey('Somebody else has changed it meanwhile, so nothing was saved')));
  }
}

/** What the service refused of records that weren't found: they may be gone. */
const refusedUnfound = new WeakSet<object>();

export const isRefusedUnfound = (error: unknown) => error instanceof Error && refusedUnfound.has(error);

/** Whether a failure says that what the user looks at no longer holds. */
export const isOutdated = (error: unknown) => error instanceof ChangedMeanwhile || isRefusedUnfound(error);

/** The differences that somebody was refused for, by what they are about. */
const toldDifferences = new Map<string, { difference: string; by: object }>();

interface Change<Present, Answer> {
  /** What names the record: its kind and its id. */
  of: readonly [kind: string, id: unknown];
  /**
   * What the record says now, as far as people see it. `GONE` where it is missing from its own lists, and nothing where it isn't found
   * otherwise: that is for the service to judge.
   */
  lookUp: () => Promise<Present | Gone | null | undefined>;
  /** Whether it says what is being sent. */
  isDone: (present: Present) => boolean;
  /** It is to be deleted or cancelled: one that is gone is as wanted. */
  removes?: boolean;
  /** All that is entered, where the record tells less: a form that was changed since is not the one that was lost. */
  entered?: unknown;
  send: () => Promise<Answer>;
}

/**
 * Changes a record, once, and only what the user has seen of it. Where it is already as wanted, nothing is sent: answers true, as
 * after a lost answer to a change that counted. The service has the last word: where a look doesn't tell that others have changed the
 * record, or tells the same difference again after it was shown anew, the change goes out. Nothing goes on in the name of another
 * account.
 */
export async function sendChange<Present, Answer>(
  known: Known<Present>,
  { of, lookUp, isDone, removes = false, entered, send }: Change<Present, Answer>,
): Promise<Answer | true> {
  const checkAccount = accountCheck();
  const entry = JSON.stringify(entered);
  const isWanted = (present: Present | Gone) => (present instanceof Gone ? removes : isDone(present));
  const subject = JSON.stringify([readProfile()?.id, ...of]);

  /** Whether somebody was refused for the same already: then it is one record told in two ways. */
  function isTwofold(present: Present | Gone) {
    const difference = textOf({ shown: known.shown, found: present instanceof Gone ? 'gone' : [present] });
    const told = toldDifferences.get(subject);
    toldDifferences.set(subject, { difference, by: known });
    // What is gone would be made anew by a form that goes on showing it.
    return told?.difference === difference && !(present instanceof Gone && told.by === known);
  }

  const { lost } = known;
  const look = await unlessRefused(async () => ({ found: await lookUp() }));
  const present: Present | Gone | undefined = look?.found ?? undefined;
  checkAccount();
  if (present === undefined && lost && !lost.mayRepeat) throw new MayBeSaved(lost);
  known.lost = undefined;

  if (present !== undefined && !isAlike(present, known.shown)) {
    if (isWanted(present) && entry === lost?.entry) return true;
    const isOwn = lost?.isOwn(present);
    if (isOwn || !isTwofold(present)) {
      if (!(present instanceof Gone)) known.shown = present;
      throw isOwn ? new SavedAfterAll() : new ChangedMeanwhile(present instanceof Gone);
    }
  }

  try {
    return await send();
  } catch (error) {
    if (!isLost(error)) {
      if (look && present === undefined && error instanceof Error) refusedUnfound.add(error);
      throw error;
    }
    known.lost = { isOwn: isWanted, entry };
    checkAccount();
    const now: Present | Gone | undefined = (await ifTold(lookUp)) ?? undefined;
    checkAccount();
    // What was never found can't be told to be gone.
    if (now === undefined || (now instanceof Gone && present === undefined) || !isWanted(now)) throw error;
    known.lost = undefined;
    return true;
  }
}

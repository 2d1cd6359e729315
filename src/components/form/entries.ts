import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import type { Attempts } from '@/api/sendNew';
import type { LastAttempt } from '@/api/sendOnce';
import {
  entriesOnPage,
  isDaysAgo,
  isStillMeant,
  keepEntriesOnPage,
  keepUnansweredOnPage,
  type PageEntry,
  unansweredOnPage,
} from '@/foundation/pageEntries';
import { presentSession, readProfile } from '@/foundation/session';
import { countAsEntered } from '@/foundation/unfinished';
import { randomId } from '@/platform/randomId';
import {
  type Entry,
  holdsFiles,
  isTouched,
  losesFiles,
  mayOutlivePage,
  nothingTold,
  type State,
  type Subject,
  valuesOf,
  writersOf,
} from './entry';
import { observable } from './observable';

const kinds = new Set<(record: string) => void>();

/** `forget` for a record that forms of several features may be about: its type stands in its name, as in "Request 5". */
export function forgetEverywhere(record: string) {
  for (const forget of kinds) forget(record);
}

/** Whether it changes the record, or goes along with a decision on it. */
const isAbout = ({ edits, opensWith }: Subject, record: string) =>
  edits === record || (Array.isArray(opensWith) && opensWith.join(' ') === record);

interface Kept<Values, Sent> {
  entries: readonly (Entry<Values> & { begin: (base: Values) => void })[];
  /** What was saved last, or may have been, until the list that shows it has drawn it. */
  sent?: { value: Sent };
  /** What was saved after its form had been left: the next one in view tells it. */
  savedUnseen?: string;
  /** The records whose changes are on their way, or not in the lists yet. */
  busy: readonly string[];
}

/**
 * All entries of one kind. They live outside the screens, as long as the session: whoever looks something up meanwhile goes on where they
 * were, and what was sent stands beside what is written next. `Sent` is what the list behind the form must know to show it.
 * What is new also `outlivesPage`, and on phones the application, where that is said, but for its files. That is for kinds that `sendNew`
 * sends: an entry may come back that was on its way.
 */
export function entriesOf<Values extends object, Sent = void>(kind: string, { outlivesPage = false } = {}) {
  const kept = observable<Kept<Values, Sent>>({ entries: [], busy: [] });
  /** What the page before has left, until its forms are opened again. */
  let left: PageEntry<Values>[] = [];
  let session: number | undefined;

  /** Nobody finds what was entered in another session. */
  function present() {
    if (session !== presentSession()) {
      session = presentSession();
      left = outlivesPage ? entriesOnPage(kind) : [];
      kept.begin({ entries: [], busy: [] });
    }
    return kept.current();
  }
  function keepOnPage() {
    if (!outlivesPage) return;
    const lasting = present().entries.filter(mayOutlivePage);
    // As in `open`: what is on its way comes back after what was begun since.
    lasting.sort((one, other) => Number(one.current().isSending) - Number(other.current().isSending));
    const entered = lasting.map(({ key, id, current }) => {
      const { changes, changedAt } = current();
      return { kind, key, id, changes, changedAt, lacksFiles: losesFiles(current()) };
    });
    keepEntriesOnPage(kind, [...entered, ...left]);
  }
  function change(changes: Partial<Kept<Values, Sent>>) {
    kept.set({ ...present(), ...changes });
    keepOnPage();
  }
  countAsEntered(() => present().entries.some((entry) => isTouched(entry.current())));

  function remove(entry: Entry<Values>) {
    change({ entries: present().entries.filter((one) => one !== entry) });
  }

  /** Whoever deletes a record, or decides on it, gives up what they had half made of it. */
  function forget(record: string | null) {
    if (!record) return;
    change({
      entries: present().entries.filter((one) => one.current().isSending || !isAbout(one, record)),
    });
  }
  kinds.add(forget);

  return {
    kind,
    subscribe: kept.subscribe,
    current: present,

    /** The entry that a form goes on with: the one begun last, then what came back refused, else an empty one. */
    open({ opensWith, edits, isKept }: Subject, base: Values): Entry<Values> {
      const key = JSON.stringify([opensWith, edits]);
      // Nobody knows whether the application has ended meanwhile: what would be forgotten then is so here, too.
      const isForgotten = (one: Entry<Values>) =>
        outlivesPage && !edits && one.key === key && isDaysAgo(one.current().changedAt);
      const entries = present().entries.filter((one) => !isForgotten(one));
      const found = entries.find((one) => one.key === key && !one.current().isSending);
      if (found) {
        found.begin(base);
        return found;
      }
      left = left.filter(isStillMeant);
      const fromPage = isKept === false ? undefined : left.find((one) => one.key === key);
      left = left.filter((one) => one !== fromPage);
      const state = observable<State<Values>>({
        base,
        fills: {},
        changes: fromPage?.changes ?? {},
        hidden: {},
        changedAt: fromPage?.changedAt ?? Date.now(),
        lacksFiles: fromPage?.lacksFiles ?? false,
        mayLackFiles: false,
        comingFiles: 0,
        isSending: false,
        isSaved: false,
        isAside: false,
        isTried: false,
        told: nothingTold,
      });
      const entry = {
        key,
        id: fromPage?.id ?? randomId(),
        opensWith,
        edits,
        isKept,
        current: state.current,
        subscribe: state.subscribe,
        begin: (again: Values) => state.begin({ ...state.current(), base: again, fills: {}, isAside: false }),
        change(changes: Partial<State<Values>>) {
          const next = { ...state.current(), ...changes };
          if ('changes' in changes || changes.isSending) next.changedAt = Date.now();
          if (holdsFiles(next.changes)) next.lacksFiles = false;
          state.set(next);
          // The next one asks what has come back.
          if ('isSending' in changes) change({});
          else keepOnPage();
        },
      };
      kept.begin({ ...present(), entries: [...entries, entry] });
      return entry;
    },

    /** It is neither saved nor given up. */
    isOpen: (entry: Entry<Values>) => present().entries.some((one) => one === entry),

    /** Others like it, which have come back. */
    others: (entry: Entry<Values>) =>
      present().entries.filter((one) => one !== entry && one.key === entry.key && !one.current().isSending),

    /** Its form is closed. What is on its way stays, and so does what is new and touched. */
    close(entry: Entry<Values>) {
      const state = entry.current();
      const isKept = entry.edits ? state.isAside : entry.isKept !== false && isTouched(state);
      if (!state.isSending && !isKept) remove(entry);
    },

    /** It has not been saved, and its form was closed by then: it waits for the next one, after whatever has been begun meanwhile. */
    comeBack(entry: Entry<Values>) {
      const rest = present().entries.filter((one) => one !== entry);
      const isWanted = rest.length < present().entries.length && entry.isKept !== false;
      change({ entries: isWanted ? [...rest, ...present().entries.filter((one) => one === entry)] : rest });
    },

    /** It is given up. */
    remove,

    forget,

    /** Sends what was entered, for whatever is no whole form. Where it wasn't saved it stays. */
    async send<Answer>(entry: Entry<Values>, save: () => Promise<Answer>) {
      entry.change({ isSending: true });
      try {
        const answer = await save();
        if (answer !== false) remove(entry);
        return answer;
      } finally {
        entry.change({ isSending: false });
      }
    },

    /** Saves what is made of a record: its card is busy until the lists show what has become of it. */
    async keepBusy<Answer>(id: string, save: () => Promise<Answer>) {
      change({ busy: [...present().busy, id] });
      try {
        return await save();
      } finally {
        change({ busy: present().busy.filter((one) => one !== id) });
      }
    },

    /** It was saved, or may have been. */
    tellSent: (value: Sent) => change({ sent: { value } }),

    change,
  };
}

export type Entries<Values extends object, Sent = void> = ReturnType<typeof entriesOf<Values, Sent>>;

/** Draws an entry, from its opening on. When another one that has come back takes its place is for the caller to say. */
export function useDrawnEntry<Values extends object, Sent>(
  entries: Entries<Values, Sent>,
  subject: Subject,
  initial: () => Values,
) {
  const open = () => entries.open(subject, initial());
  const [entry, setEntry] = useState(open);
  const state = useSyncExternalStore(entry.subscribe, entry.current);
  useEffect(() => () => entries.close(entry), [entry, entries]);
  const hasCome = useSyncExternalStore(entries.subscribe, () => entries.others(entry).length > 0);

  /** Goes on with the next one. */
  const begin = () => setEntry(open());

  return {
    entry,
    state,
    values: valuesOf(state),
    ...writersOf(entry),
    begin,
    /** Another one like it was not saved. */
    hasCome,
    /** Puts right first what came back, unless something would be lost by it. Answers whether it does. */
    takeBack() {
      const present = entry.current();
      const isInUse = !entries.isOpen(entry) || present.isSending || isTouched(present);
      if (isInUse || entries.others(entry).length === 0) return false;
      entries.remove(entry);
      begin();
      return true;
    },
  };
}

/**
 * The same for whatever is no whole form: what is refused while it is open again stands in it at once. What becomes of an entry
 * `useEntry` knows, for whatever is saved by a button.
 */
export function useOpenEntry<Values extends object, Sent>(
  entries: Entries<Values, Sent>,
  subject: Subject,
  initial: () => Values,
) {
  const form = useDrawnEntry(entries, subject, initial);
  const { hasCome, takeBack } = form;
  const onCome = useEffectEvent(takeBack);
  useEffect(() => {
    if (hasCome) onCome();
  }, [hasCome]);
  return form;
}

/** For the list behind a form: shows, once, what was saved from there. A later visit begins with its own filter. */
export function useSaved<Values extends object, Sent>(
  entries: Entries<Values, Sent>,
  show: (sent: Sent) => void,
) {
  const { sent } = useSyncExternalStore(entries.subscribe, entries.current);
  const [shown, setShown] = useState<typeof sent>();
  if (sent && sent !== shown) {
    setShown(sent);
    show(sent.value);
  }
  useEffect(() => {
    if (sent) entries.change({ sent: undefined });
  }, [sent, entries]);
}

/** For the cards of a list: tells of each record whether a change to it is on its way. */
export function useIsSaving<Values extends object, Sent>(entries: Entries<Values, Sent>) {
  const { busy } = useSyncExternalStore(entries.subscribe, entries.current);
  return (id: string | null) => id !== null && busy.includes(id);
}

/** What is known of attempts whose answers were lost. */
export interface KnownAttempts extends Attempts, LastAttempt {}

const attempts = new Map<string, KnownAttempts>();

/**
 * What is known of the last attempts outlives what was entered: nothing is made twice after a new login. Whichever way a form was opened,
 * it finds them by the account, the kind and the thing that they are about.
 */
export function attemptsOn(kind: string, ...about: readonly unknown[]): KnownAttempts {
  const key = JSON.stringify([readProfile()?.id, kind, ...about]);
  const known = attempts.get(key) ?? {
    lost: unansweredOnPage(key),
    keep: (sent) => keepUnansweredOnPage(key, sent),
  };
  attempts.set(key, known);
  return known;
}

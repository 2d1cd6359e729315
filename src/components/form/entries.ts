import { useEffect, useState, useSyncExternalStore } from 'react';
import type { Attempts } from '@/api/sendNew';
import type { LastAttempt } from '@/api/sendOnce';
import { presentSession, readProfile } from '@/foundation/session';

/** What the service has against an entry, and what was entered then. */
interface Told<Values> {
  values?: Values;
  /** By field: a translation key, or a text of the service. */
  fields: Partial<Record<string, string>>;
  general: string;
}

export const nothingTold = { fields: {}, general: '' };

interface State<Values> {
  /** What a form begins with, such as today's date: that is set anew whenever somebody comes to it. */
  base: Values;
  /** What it fills in by itself, such as the only currency. */
  fills: Partial<Values>;
  /** What somebody has changed of it. */
  changes: Partial<Values>;
  isSending: boolean;
  /** Only the screen around its form was left: it is to be found as it is. */
  isAside: boolean;
  /** Somebody has tried to save it: what is missing is marked. */
  isTried: boolean;
  told: Told<Values>;
}

/** What tells an entry from others of its kind. */
export interface Subject {
  /** All that its form opens with: for whom, on behalf or not, on which day. */
  opensWith?: unknown;
  /** The id of the record that is changed. What somebody closes unsent of it is given up. */
  edits?: string | null;
  /** Off where nobody else may find it, such as the next in line at a kiosk. */
  isKept?: boolean;
}

/** What somebody makes of something, as long as it is neither saved nor given up. */
export interface Entry<Values> extends Subject {
  key: string;
  current: () => State<Values>;
  subscribe: (listener: () => void) => () => void;
  change: (changes: Partial<State<Values>>) => void;
}

const isNothing = (value: unknown) =>
  value === '' || value == null || (Array.isArray(value) && value.length === 0);

export const valuesOf = <Values extends object>({ base, fills, changes }: State<Values>): Values => ({
  ...base,
  ...fills,
  ...changes,
});

/** Whether somebody has changed anything that they would miss. */
export function isTouched<Values extends object>({ base, fills, changes }: State<Values>) {
  const begun = { ...base, ...fills };
  return Object.entries(changes).some(([field, value]) => {
    const before: unknown = Reflect.get(begun, field);
    return !Object.is(value, before) && !(isNothing(value) && isNothing(before));
  });
}

/** A value that components follow. */
function observable<Value>(value: Value) {
  const listeners = new Set<() => void>();
  let present = value;
  return {
    current: () => present,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Nobody follows it yet. */
    begin(next: Value) {
      present = next;
    },
    set(next: Value) {
      present = next;
      for (const listener of listeners) listener();
    },
  };
}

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
 */
export function entriesOf<Values extends object, Sent = void>(kind: string) {
  const kept = observable<Kept<Values, Sent>>({ entries: [], busy: [] });
  let session = presentSession();

  /** Nobody finds what was entered in another session. */
  function present() {
    if (session !== presentSession()) {
      session = presentSession();
      kept.begin({ entries: [], busy: [] });
    }
    return kept.current();
  }
  const change = (changes: Partial<Kept<Values, Sent>>) => kept.set({ ...present(), ...changes });

  function remove(entry: Entry<Values>) {
    change({ entries: present().entries.filter((one) => one !== entry) });
  }

  return {
    kind,
    subscribe: kept.subscribe,
    current: present,

    /** The entry that a form goes on with: the one begun last, then what came back refused, else an empty one. */
    open({ opensWith, edits, isKept }: Subject, base: Values): Entry<Values> {
      const key = JSON.stringify([opensWith, edits]);
      const found = present().entries.find((one) => one.key === key && !one.current().isSending);
      if (found) {
        found.begin(base);
        return found;
      }
      const state = observable<State<Values>>({
        base,
        fills: {},
        changes: {},
        isSending: false,
        isAside: false,
        isTried: false,
        told: nothingTold,
      });
      const entry = {
        key,
        edits,
        isKept,
        current: state.current,
        subscribe: state.subscribe,
        begin: (again: Values) => state.begin({ ...state.current(), base: again, fills: {}, isAside: false }),
        change(changes: Partial<State<Values>>) {
          state.set({ ...state.current(), ...changes });
          // The next one asks what has come back.
          if ('isSending' in changes) change({});
        },
      };
      kept.begin({ ...present(), entries: [...present().entries, entry] });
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

/** Draws an entry, from its opening on. What becomes of it `useEntry` knows, for whatever is saved by a button. */
export function useOpenEntry<Values extends object, Sent>(
  entries: Entries<Values, Sent>,
  subject: Subject,
  initial: () => Values,
) {
  const open = () => entries.open(subject, initial());
  const [entry, setEntry] = useState(open);
  const state = useSyncExternalStore(entry.subscribe, entry.current);
  useEffect(() => () => entries.close(entry), [entry, entries]);

  return {
    entry,
    state,
    values: valuesOf(state),
    change: (changed: Partial<Values>) =>
      entry.change({ changes: { ...entry.current().changes, ...changed } }),
    /** Goes on with the next one. */
    begin: () => setEntry(open()),
  };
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
  const known = attempts.get(key) ?? {};
  attempts.set(key, known);
  return known;
}

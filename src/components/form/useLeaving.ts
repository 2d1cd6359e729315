import { useSyncExternalStore } from 'react';
import { textKey } from '@/foundation/i18n';
import { askAbove } from '../float/askAbove';
import { useIsInView } from '../hooks/useInView';
import type { Entries } from './entries';
import { type Entry, isTouched } from './entry';

interface Leaving {
  /** What tells the entry from others, for the question. */
  about: () => string | null | undefined;
  close: () => unknown;
}

/** The way out of whatever draws an entry. */
export function useLeaving<Values extends object, Sent>(
  entries: Entries<Values, Sent>,
  entry: Entry<Values>,
  { about, close }: Leaving,
) {
  const isInView = useIsInView();
  const isHeld = useSyncExternalStore(entry.subscribe, () => {
    const state = entry.current();
    // What nobody keeps goes without a word: the next in line could answer for somebody.
    return !state.isSending && entry.isKept !== false && isTouched(state);
  });

  function giveUp() {
    if (!entry.current().isSending) entries.remove(entry);
    close();
  }

  const question = textKey('What you have entered will be lost');
  /** Whether somebody gives up what they have entered, if anything. */
  const mayGoOn = async () => !isHeld || (await askAbove(textKey('Are you sure?'), question, [about()]));

  /** Closes it and gives up what was entered, once somebody has said so. Where only the screen around it was left, it stays. */
  async function leave() {
    if (!isInView()) {
      entry.change({ isAside: true });
      return close();
    }
    if (await mayGoOn()) giveUp();
  }

  return {
    /** It holds what would be lost: whoever leaves it is asked first. */
    isHeld,
    mayGoOn,
    leave,
    /** For the button of that name: it says itself that changes to a record are given up. */
    cancel: () => (entry.edits ? giveUp() : leave()),
  };
}

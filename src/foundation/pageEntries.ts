import { keepForPage, readForPage } from '@/platform/pageStorage';
import { markOf } from './markOf';
import { readToken } from './session';

// What was typed into new entries, for devices that end the application while somebody looks for a receipt.

export interface PageEntry<Values> {
  kind: string;
  /** What its form opened with, as text. */
  key: string;
  changes: Partial<Values>;
}

interface Kept<Values> {
  entries: readonly PageEntry<Values>[];
  /** When what has no answer was sent, by its mark, and by that of what it was about. */
  doubts: Partial<Record<string, Record<string, number>>>;
}

const NAME = 'entered';

/** Tells logins apart. Their tokens stand in one place only. */
const presentLogin = () => markOf(readToken() ?? '');

/** Nothing of another login. */
function readOwn<Values>(): Kept<Values> {
  const { login, ...kept } = JSON.parse(readForPage(NAME) ?? '{}');
  return { entries: [], doubts: {}, ...(login === presentLogin() && kept) };
}

const isEmpty = ({ entries, doubts }: Kept<unknown>) => entries.length + Object.keys(doubts).length === 0;

/** Files would find no room. */
const withoutFiles = (field: string, value: unknown) => (field === 'files' ? undefined : value);

function keep<Values>(kept: Kept<Values>) {
  const text = JSON.stringify({ login: presentLogin(), ...kept }, withoutFiles);
  keepForPage(NAME, readToken() && !isEmpty(kept) ? text : null);
}

/** What the page before has left of a kind. */
export const entriesOnPage = <Values>(wanted: string) =>
  readOwn<Values>().entries.filter(({ kind }) => kind === wanted);

/** Takes the place of what was there of this kind. */
export function keepEntriesOnPage<Values>(kind: string, entries: readonly PageEntry<Values>[]) {
  const kept = readOwn<Values>();
  keep({ ...kept, entries: [...kept.entries.filter((one) => one.kind !== kind), ...entries] });
}

/** What the page before has sent of something, and never heard of again. */
export const doubtsOnPage = (about: string) => readOwn().doubts[markOf(about)] ?? {};

export function keepDoubtsOnPage(about: string, sent: Record<string, number>) {
  const kept = readOwn();
  const { [markOf(about)]: _, ...others } = kept.doubts;
  const isAny = Object.keys(sent).length > 0;
  keep({ ...kept, doubts: isAny ? { ...others, [markOf(about)]: sent } : others });
}

/** For the start, and after a logout: nothing stays of whoever used the page before. */
export function forgetEntriesOfOthers() {
  if (isEmpty(readOwn())) keepForPage(NAME, null);
}

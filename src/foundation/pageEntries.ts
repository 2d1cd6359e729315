import { keepForPage, readForPage } from '@/platform/pageStorage';
import { markOf } from './markOf';
import { readToken } from './session';

// What was typed into new entries, for devices that end the application while somebody looks for a receipt.

/** So long, in milliseconds, somebody goes on with what they have sent without an answer. Later they have seen what became of it. */
export const SOON = 30 * 60_000;
/** So long they go on with anything else. Later they mean other days than it says. */
const TWO_DAYS = 48 * 60 * 60_000;

export interface PageEntry<Values> {
  kind: string;
  /** What its form opened with, as text. */
  key: string;
  /** Tells it from one that says the same. */
  id: string;
  changes: Partial<Values>;
  /** When somebody last changed it, or sent it. */
  changedAt: number;
  /** It had files, which went with the page. */
  lacksFiles: boolean;
}

/** What was sent, and has no answer. */
export interface Unanswered {
  /** The mark of what was entered. */
  entry: number;
  /** The `id` of the entry in whose form it was. */
  form?: string;
  sentAt: number;
}

interface Kept<Values> {
  entries: readonly PageEntry<Values>[];
  /** By the mark of what it was about. */
  unanswered: Partial<Record<string, readonly Unanswered[]>>;
}

const NAME = 'entered';

/** Tells logins apart. Their tokens stand in one place only. */
const presentLogin = () => markOf(readToken() ?? '');

/** Nothing of another login. */
function readOwn<Values>(): Kept<Values> {
  const { login, ...kept } = JSON.parse(readForPage(NAME) ?? '{}');
  return { entries: [], unanswered: {}, ...(login === presentLogin() && kept) };
}

/** Two at least. What lies as far ahead was told by a wrong clock, and would never age. */
export const isDaysAgo = (time: number) => !(Math.abs(Date.now() - time) < TWO_DAYS);

/** Whether somebody may still go on with what the page before has left. */
export function isStillMeant({ id, changedAt }: PageEntry<unknown>) {
  const sent = Object.values(readOwn().unanswered).flatMap((ones) => ones ?? []);
  const isUnanswered = sent.some(({ form }) => form === id);
  return !isDaysAgo(changedAt) && !(isUnanswered && Date.now() - changedAt > SOON);
}

const isEmpty = ({ entries, unanswered }: Kept<unknown>) =>
  entries.length + Object.keys(unanswered).length === 0;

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
export const unansweredOnPage = (about: string) => readOwn().unanswered[markOf(about)] ?? [];

export function keepUnansweredOnPage(about: string, sent: readonly Unanswered[]) {
  const kept = readOwn();
  const { [markOf(about)]: _, ...others } = kept.unanswered;
  keep({ ...kept, unanswered: sent.length > 0 ? { ...others, [markOf(about)]: sent } : others });
}

/** For the start, and after a logout: nothing stays of whoever used the page before. */
export function forgetEntriesOfOthers() {
  if (isEmpty(readOwn())) keepForPage(NAME, null);
}

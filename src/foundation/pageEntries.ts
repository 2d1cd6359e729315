import { keepForPage, readForPage } from '@/platform/pageStorage';
import { readToken } from './session';

// What was typed into new entries, for a browser that drops the page while somebody looks for a receipt.

export interface PageEntry<Values> {
  kind: string;
  /** What its form opened with, as text. */
  key: string;
  changes: Partial<Values>;
}

const NAME = 'entered';

/** Tells logins apart. Their tokens stand in one place only. */
function presentLogin() {
  const token = readToken() ?? '';
  return [...token].reduce((mark, letter) => (Math.imul(mark, 31) + letter.charCodeAt(0)) | 0, 0);
}

/** Nothing of another login. */
function ownEntries<Values>(): PageEntry<Values>[] {
  const { login, entries } = JSON.parse(readForPage(NAME) ?? '{}');
  return login === presentLogin() ? entries : [];
}

/** What the page before has left of a kind. */
export const entriesOnPage = <Values>(wanted: string) =>
  ownEntries<Values>().filter(({ kind }) => kind === wanted);

/** Files would find no room. */
const withoutFiles = (field: string, value: unknown) => (field === 'files' ? undefined : value);

/** Takes the place of what was there of this kind. */
export function keepEntriesOnPage<Values>(kind: string, entries: readonly PageEntry<Values>[]) {
  const all = [...ownEntries<Values>().filter((one) => one.kind !== kind), ...entries];
  const text = JSON.stringify({ login: presentLogin(), entries: all }, withoutFiles);
  keepForPage(NAME, readToken() && all.length > 0 ? text : null);
}

/** For the start, and after a logout: nothing stays of whoever used the page before. */
export function forgetEntriesOfOthers() {
  if (ownEntries().length === 0) keepForPage(NAME, null);
}

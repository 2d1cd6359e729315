import { call, race, take } from 'typed-redux-saga';
import { rememberPage, shownPageOf } from '@/api/lookInLists';
import { identityOf } from '@/foundation/eachOnce';
import type { StoreAction } from '../actions';
import { expected } from './expected';
import { Abandoned, forThisAccount } from './outdated';

/** So many pages are asked for at once: somebody may have read hundreds, and whoever reads on would wait behind them all. */
const AT_ONCE = 6;

/** So many pages before and after those that matter are fetched with them. */
const AROUND = 5;

/** The pages of some rows that are held, with those around them. */
function pagesAround(rows: readonly object[], held: readonly object[]) {
  const end = Math.max(1, ...held.map(shownPageOf));
  const first = Math.min(end, ...rows.map(shownPageOf));
  const last = Math.max(first, ...rows.map(shownPageOf));
  const from = Math.max(1, first - AROUND);
  return Array.from({ length: Math.min(end, last + AROUND) - from + 1 }, (_, place) => from + place);
}

function* askedInTurn<Page>(pages: number[], ask: (page: number) => Promise<Page>) {
  const answers: Page[] = [];
  while (answers.length < pages.length) {
    const next = pages.slice(answers.length, answers.length + AT_ONCE);
    answers.push(...(yield* forThisAccount(() => Promise.all(next.map(ask)))));
  }
  return answers;
}

/** Those before all that are told anew. */
function rowsAbove<Row>(held: readonly Row[], told: readonly Row[]) {
  const known = new Set(told.map(identityOf));
  const place = held.findIndex((row) => known.has(identityOf(row)));
  return place < 0 ? held : held.slice(0, place);
}

interface HeldList<Row, Page> {
  held: readonly Row[];
  /** Those of them that matter; all, unless it says which. */
  near?: readonly Row[];
  ask: (page: number) => Promise<Page>;
  rowsOf: (page: Page) => readonly Row[];
  /** Whether the list is left or fetched in another way, which makes these pages worthless. */
  beginsAnew: (action: StoreAction) => boolean;
}

/**
 * Fetches the pages of a list anew that are held already, all in one piece. Answers the last one and all rows down to its end: those above
 * the first one stay as they are.
 */
export function* heldPages<Row extends object, Page>(list: HeldList<Row, Page>) {
  const { held, near = held, ask, rowsOf, beginsAnew } = list;
  const pages = pagesAround(near, held);
  const { answers } = yield* race({
    answers: call(askedInTurn<Page>, pages, ask),
    anew: call(function* anew() {
      while (!beginsAnew(yield* take<StoreAction>()));
      return true;
    }),
  });
  if (!answers) throw new Abandoned();
  for (const [place, answer] of answers.entries()) rememberPage(rowsOf(answer), pages[place] ?? 1);
  const told = answers.flatMap(rowsOf);
  return {
    last: expected(answers.at(-1)),
    rows: pages[0] === 1 ? told : [...rowsAbove(held, told), ...told],
  };
}

import { call, race, take } from 'typed-redux-saga';
import { rememberPage } from '@/api/lookInLists';
import type { StoreAction } from '../actions';
import { expected } from './expected';
import { Abandoned, forThisAccount } from './outdated';

/** So many pages are asked for at once: somebody may have read hundreds, and whoever reads on would wait behind them all. */
const AT_ONCE = 6;

function* askedInTurn<Page>(length: number, ask: (page: number) => Promise<Page>) {
  const pages = Array.from({ length }, (_, place) => place + 1);
  const answers: Page[] = [];
  while (answers.length < length) {
    const next = pages.slice(answers.length, answers.length + AT_ONCE);
    answers.push(...(yield* forThisAccount(() => Promise.all(next.map(ask)))));
  }
  return answers;
}

interface HeldList<Row, Page> {
  /** So many pages of it are held. */
  length: number;
  ask: (page: number) => Promise<Page>;
  rowsOf: (page: Page) => readonly Row[];
  /** Whether the list is left or fetched in another way, which makes these pages worthless. */
  beginsAnew: (action: StoreAction) => boolean;
}

/** Fetches the pages of a list anew that are held already, all in one piece. Answers all rows, and the last page. */
export function* heldPages<Row extends object, Page>({
  length,
  ask,
  rowsOf,
  beginsAnew,
}: HeldList<Row, Page>) {
  const { answers } = yield* race({
    answers: call(askedInTurn<Page>, length, ask),
    anew: call(function* anew() {
      while (!beginsAnew(yield* take<StoreAction>()));
      return true;
    }),
  });
  if (!answers) throw new Abandoned();
  for (const [place, answer] of answers.entries()) rememberPage(rowsOf(answer), place + 1);
  return { rows: answers.flatMap(rowsOf), last: expected(answers.at(-1)) };
}

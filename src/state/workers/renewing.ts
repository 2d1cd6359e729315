import { call, race, take } from 'typed-redux-saga';
import type { StoreAction } from '../actions';
import { Abandoned, forThisAccount } from './outdated';

/** Waits for the pages of a list that are held already, all in one piece. They are good only until the list `beginsAnew`, or is left. */
export function* heldPages<Page>(
  last: number,
  ask: (page: number) => Promise<Page>,
  beginsAnew: (action: StoreAction) => boolean,
) {
  const pages = Array.from({ length: last }, (_, place) => place + 1);
  const { answers } = yield* race({
    answers: forThisAccount(() => Promise.all(pages.map(ask))),
    anew: call(function* anew() {
      while (!beginsAnew(yield* take<StoreAction>()));
      return true;
    }),
  });
  if (!answers) throw new Abandoned();
  return answers;
}

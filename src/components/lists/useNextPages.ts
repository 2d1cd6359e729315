import { useEffect, useRef, useState } from 'react';
import { nextPages, type Standing } from './pager';

/**
 * For a list whose rows are held in the store or the cache: `standing` reads there how it stands, and `ask` fetches a page. What it
 * gives never changes, as a list wants it.
 */
export function useNextPages(standing: () => Standing, ask: (page: number, from: number) => unknown) {
  const newest = useRef({ standing, ask });
  const [pages] = useState(() =>
    nextPages(
      () => newest.current.standing(),
      (page, from) => newest.current.ask(page, from),
    ),
  );
  useEffect(() => {
    newest.current = { standing, ask };
    pages.catchUp();
  });
  return pages;
}

import { useEffect, useRef, useState } from 'react';
import { nextPages, type Standing } from './pager';

/**
 * For a list whose rows are held in the store or the cache: `standing` reads there how it stands, and `ask` fetches a page. What it
 * gives never changes, as a list wants it.
 */
export function useNextPages(standing: () => Standing, ask: (page: number) => unknown) {
  const newest = useRef({ standing, ask });
  useEffect(() => {
    newest.current = { standing, ask };
  });
  const [pages] = useState(() =>
    nextPages(
      () => newest.current.standing(),
      (page) => newest.current.ask(page),
    ),
  );
  return pages;
}

import { useLayoutEffect, useRef } from 'react';
import { filterOf, type Month } from './shownMonth';

/** Asks for the month that is shown by then: whoever was handed this may call it much later, such as after a change. */
export function useMonthRefresh(month: Month, ask: (filter: ReturnType<typeof filterOf>) => unknown) {
  const shown = useRef(month);
  useLayoutEffect(() => {
    shown.current = month;
  });
  return () => void ask(filterOf(shown.current));
}

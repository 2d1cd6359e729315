import { useLayoutEffect, useRef } from 'react';
import { useRenewalOfHeld } from '@/components/answers/useRenewal';
import { filterOf, type Month } from './shownMonth';

/**
 * Asks for the month that is shown by then: whoever was handed this may call it much later, such as after a change. Old `rows` of it are
 * renewed quietly when the phone is taken up.
 */
export function useMonthRefresh(
  month: Month,
  rows: readonly unknown[],
  ask: (filter: ReturnType<typeof filterOf>, isQuiet: boolean) => unknown,
) {
  const shown = useRef(month);
  useLayoutEffect(() => {
    shown.current = month;
  });
  const refresh = (isQuiet: boolean) => void ask(filterOf(shown.current), isQuiet);
  const renewal = useRenewalOfHeld(rows, () => refresh(true));
  return { ...renewal, refresh: () => refresh(false) };
}

import { createContext, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { announce } from '@/platform/announce';

/** What shows the days of a list tells it that others are asked for. */
export const Turned = createContext(() => {});

/** Has screen readers say which days are shown now, or whose, each time that these are others. */
export function useHeardDays(days: string | null | undefined) {
  const tellList = useContext(Turned);
  const heard = useRef(days);
  const onTurn = useEffectEvent(() => {
    const before = heard.current;
    if (!days || before === days) return;
    heard.current = days;
    if (!before) return;
    announce(days);
    tellList();
  });
  useEffect(() => onTurn(), [days]);
}

/** For the list: has them say that the days it was turned to hold nothing. `nothing` is null while that isn't known. */
export function useHeardAnswer(isAnswered: boolean, nothing: string | null) {
  const isAwaited = useRef(false);
  useEffect(() => {
    if (!isAnswered) return;
    if (isAwaited.current && nothing) announce(nothing);
    isAwaited.current = false;
  }, [isAnswered, nothing]);

  return () => {
    isAwaited.current = true;
  };
}

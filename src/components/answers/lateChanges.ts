import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { useIsDrawn } from '../hooks/general';

const listeners = new Set<() => unknown>();

/** Says that a change was made whose screen had been left before the service answered; ends once what is in view shows it. */
export const tellLateChange = () => Promise.all([...listeners].map((listener) => listener()));

/** Runs the action when such a change comes while the screen around is in view: it may show what was before. */
export function useLateChange(action: () => unknown) {
  const screen = useContext(NavigationContext);
  const onChange = useEffectEvent(() => {
    return (screen?.isFocused() ?? true) && action();
  });

  useEffect(() => {
    const listener = () => onChange();
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }, []);
}

/** Fetches again what a dialog shows after a change in it; once that is closed, what lies below. */
export function useRefreshBelow(refresh: () => unknown) {
  const isDrawn = useIsDrawn();
  return () => (isDrawn() ? refresh() : tellLateChange());
}

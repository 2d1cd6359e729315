import { useEffect, useRef, useState } from 'react';

/** Whether each value is still the one at its place. */
export const sameValues = (before: readonly unknown[], now: readonly unknown[]) =>
  before.length === now.length && now.every((value, index) => Object.is(value, before[index]));

/** Runs the action after each drawing in which a watched value has changed, never after the first. */
export function useDidUpdateEffect(action: () => unknown, watched: readonly unknown[]) {
  const previous = useRef(watched);

  useEffect(() => {
    if (sameValues(previous.current, watched)) return;
    previous.current = watched;
    action();
  });
}

/** Answers whether what asks is still drawn: an answer may come later than that. */
export function useIsDrawn() {
  const isDrawn = useRef(false);

  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);

  return () => isDrawn.current;
}

/** Handles a press that may take time: `pending` is true until the promise that the handler returns has ended. */
export function usePendingPress(onPress?: () => unknown) {
  const [pending, setPending] = useState(false);

  function press() {
    const answer = onPress?.();
    if (!(answer instanceof Promise)) return;
    setPending(true);
    return answer.finally(() => setPending(false));
  }

  return { pending, press };
}

/** What is told of something, or was told last: a failure takes nothing away. */
export function useLatest<Told>(told: Told | undefined, about?: unknown) {
  const [latest, setLatest] = useState({ told, about });
  if (told !== undefined && told !== latest.told) setLatest({ told, about });
  return told ?? (latest.about === about ? latest.told : undefined);
}

const CALM_MILLISECONDS = 300;

/**
 * True once something has lasted for a while: a busy mark that only flashes up makes a screen restless. What is `about` somebody else begins
 * anew.
 */
export function useLasting(isOn: boolean, milliseconds = CALM_MILLISECONDS, about?: unknown) {
  const [lasting, setLasting] = useState<{ about: unknown }>();

  useEffect(() => {
    if (!isOn) return;
    const timer = setTimeout(() => setLasting({ about }), milliseconds);
    return () => {
      clearTimeout(timer);
      setLasting(undefined);
    };
  }, [isOn, milliseconds, about]);

  return lasting !== undefined && lasting.about === about;
}

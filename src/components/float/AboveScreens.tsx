import { type ReactNode, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { FloatsAlone } from './FloatsAlone';

let drawn: readonly { id: string; content: ReactNode }[] = [];
const listeners = new Set<() => void>();

function change(next: typeof drawn) {
  drawn = next;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Draws its content above all screens, as long as it is drawn itself. A question belongs here whose screen the user may have
 * left by the time it comes: phones show nothing of a screen behind another tab, not even its dialogs.
 */
export function AboveScreens({ children }: { children: ReactNode }) {
  const id = useId();

  useLayoutEffect(() => {
    const isKnown = drawn.some((one) => one.id === id);
    const own = { id, content: children };
    change(isKnown ? drawn.map((one) => (one.id === id ? own : one)) : [...drawn, own]);
  }, [id, children]);

  useLayoutEffect(() => () => change(drawn.filter((one) => one.id !== id)), [id]);

  return null;
}

/** Stands once, beside the screens. */
export const AboveScreensHost = () =>
  useSyncExternalStore(subscribe, () => drawn).map(({ id, content }) => (
    <FloatsAlone key={id}>{content}</FloatsAlone>
  ));

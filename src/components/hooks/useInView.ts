import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { useIsDrawn } from './general';

/** Answers whether the user still looks at what asks: an answer may come later than that. */
export function useIsInView() {
  const screen = useContext(NavigationContext);
  const isDrawn = useIsDrawn();
  return () => isDrawn() && (screen?.isFocused() ?? true);
}

/**
 * Runs the action each time the screen around it comes into view, and when a watched value changes while it is in view;
 * `leave` when it goes. Outside the screens, in what floats above them all, it is in view as long as it is drawn.
 */
export function useInView(arrive: () => unknown, leave?: () => unknown, watched: readonly unknown[] = []) {
  const screen = useContext(NavigationContext);
  // Whoever comes back to another question has arrived already when the screen tells that it is in view.
  const isHere = useRef(false);
  const onArrive = useEffectEvent(() => {
    isHere.current = true;
    arrive();
  });
  const onLeave = useEffectEvent(() => {
    // A screen that closes goes out of view first.
    if (!isHere.current) return;
    isHere.current = false;
    leave?.();
  });

  useEffect(() => {
    if (!screen || screen.isFocused()) onArrive();
    const stops = [
      screen?.addListener('focus', () => isHere.current || onArrive()),
      screen?.addListener('blur', onLeave),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [screen, ...watched]);

  useEffect(() => onLeave, []);
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';

/** Runs the action each time the screen comes into view, and when a watched value changes while it is in view. */
export function useOnFocus(action: () => unknown, watched: readonly unknown[] = []) {
  // Without this, a screen that comes back would still act on the values of its first drawing.
  const run = useEffectEvent(action);

  useFocusEffect(
    useCallback(() => {
      run();
    }, watched),
  );
}

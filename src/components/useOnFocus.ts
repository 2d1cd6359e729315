import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

/** Runs the action each time the screen comes into view, and when a watched value changes while it is in view. */
export function useOnFocus(action: () => unknown, watched: readonly unknown[] = []) {
  useFocusEffect(
    useCallback(() => {
      action();
    }, watched),
  );
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/**
 * Runs the action when the screen comes into view, and when the application comes back with it in view; `leave` when it
 * goes out of view.
 */
export function useOnReturn(action: () => void, leave?: () => void) {
  const onReturn = useEffectEvent(action);
  const onLeave = useEffectEvent(() => leave?.());

  useFocusEffect(
    useCallback(() => {
      onReturn();
      const comingBack = AppState.addEventListener('change', (state) => {
        if (state === 'active') onReturn();
      });
      return () => {
        comingBack.remove();
        onLeave();
      };
    }, []),
  );
}

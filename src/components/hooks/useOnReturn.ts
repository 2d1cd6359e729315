import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { untilNewDay } from '@/foundation/time';
import { onReconnect } from '@/platform/connection';

/**
 * Runs the action when the screen comes into view, and while it is in view whenever the application is taken up again, a
 * lost connection is back or a new day begins; `leave` when it goes out of view. The action hears whether it was in view already.
 */
export function useOnReturn(action: (wasInView: boolean) => void, leave?: () => void) {
  const onReturn = useEffectEvent(action);
  const onLeave = useEffectEvent(() => leave?.());

  useFocusEffect(
    useCallback(() => {
      let midnight: ReturnType<typeof setTimeout> | undefined;
      function arrive(wasInView: boolean) {
        clearTimeout(midnight);
        midnight = setTimeout(comeBack, untilNewDay());
        onReturn(wasInView);
      }
      const comeBack = () => arrive(true);
      arrive(false);
      const comingBack = AppState.addEventListener('change', (state) => {
        if (state === 'active') comeBack();
      });
      const stopListening = onReconnect(comeBack);
      return () => {
        clearTimeout(midnight);
        comingBack.remove();
        stopListening();
        onLeave();
      };
    }, []),
  );
}

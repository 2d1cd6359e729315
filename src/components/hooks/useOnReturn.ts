import { useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { untilNewDay } from '@/foundation/time';
import { onReconnect } from '@/platform/connection';
import { useInView } from './useInView';

/**
 * Runs the action when the screen comes into view, and while it is in view whenever the application is taken up again, a
 * lost connection is back or a new day begins; `leave` when it goes out of view. The action hears whether it was in view already.
 */
export function useOnReturn(action: (wasInView: boolean) => void, leave?: () => void) {
  const onReturn = useEffectEvent(action);
  const stop = useRef<() => void>(undefined);

  function begin() {
    let midnight: ReturnType<typeof setTimeout> | undefined;
    function arrive(wasInView: boolean) {
      clearTimeout(midnight);
      midnight = setTimeout(comeBack, untilNewDay());
      onReturn(wasInView);
    }
    const comeBack = () => arrive(true);
    const comingBack = AppState.addEventListener('change', (state) => {
      if (state === 'active') comeBack();
    });
    const stopListening = onReconnect(comeBack);
    stop.current = () => {
      clearTimeout(midnight);
      comingBack.remove();
      stopListening();
    };
    arrive(false);
  }

  useInView(begin, () => {
    stop.current?.();
    leave?.();
  });
}

import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { onReconnect } from '@/platform/connection';

/**
 * Tries again what a lost connection has kept away, when the connection is back or the application is taken up again;
 * without an action it does nothing.
 */
export function useOnReconnect(action: (() => unknown) | undefined) {
  const tryAgain = useEffectEvent(() => void action?.());

  useEffect(() => {
    const comingBack = AppState.addEventListener('change', (state) => {
      if (state === 'active') tryAgain();
    });
    const stopListening = onReconnect(tryAgain);
    return () => {
      comingBack.remove();
      stopListening();
    };
  }, []);
}

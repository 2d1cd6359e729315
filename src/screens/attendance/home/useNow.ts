import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AppState } from 'react-native';

/** The present time, anew with every second while the screen is in view. */
export function useNow() {
  const [now, setNow] = useState(Date.now);

  useFocusEffect(
    useCallback(() => {
      const tick = () => setNow(Date.now());
      tick();
      const timer = setInterval(tick, 1000);
      // In the background the timer may have stood still.
      const comingBack = AppState.addEventListener('change', tick);
      return () => {
        clearInterval(timer);
        comingBack.remove();
      };
    }, []),
  );

  return now;
}

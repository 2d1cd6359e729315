import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AppState } from 'react-native';

/** The present time, anew with every second while the screen is in view. */
export function useNow() {
  const [now, setNow] = useState(Date.now);

  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout> | undefined;
      function tick() {
        const time = Date.now();
        setNow(time);
        clearTimeout(timer);
        // Always right after the full second, so that none is left out.
        timer = setTimeout(tick, 1000 - (time % 1000));
      }
      tick();
      // In the background the timer may have stood still.
      const comingBack = AppState.addEventListener('change', tick);
      return () => {
        clearTimeout(timer);
        comingBack.remove();
      };
    }, []),
  );

  return now;
}

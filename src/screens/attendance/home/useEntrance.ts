import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/**
 * Runs `enter` whenever the screen comes into view, and when the application is taken up again on a later day: who left it
 * open yesterday wants to see today.
 */
export function useEntrance(enter: () => void, leave: () => void) {
  const onEnter = useEffectEvent(enter);
  const onLeave = useEffectEvent(leave);

  useFocusEffect(
    useCallback(() => {
      let enteredAt = dayjs();
      onEnter();
      const takingUp = AppState.addEventListener('change', (state) => {
        if (state !== 'active' || enteredAt.isSame(undefined, 'day')) return;
        enteredAt = dayjs();
        onEnter();
      });
      return () => {
        takingUp.remove();
        onLeave();
      };
    }, []),
  );
}

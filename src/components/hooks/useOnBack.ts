import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffectEvent, useRef } from 'react';
import { onBack } from '@/platform/back';
import { useInView } from './useInView';

/**
 * While `isHeld`, `back` answers the device's Back and the swipe from an iPhone's edge, which would lead out of the screen. Whatever else
 * does so is free.
 */
export function useOnBack(isHeld: boolean, back: () => unknown) {
  const screen = useNavigation();
  const run = useEffectEvent(() => back());
  const stop = useRef(() => {});
  useInView(
    () => {
      stop.current();
      if (isHeld) stop.current = onBack(() => run());
    },
    () => stop.current(),
    [isHeld],
  );
  usePreventRemove(isHeld, ({ data: { action } }) => {
    // Nothing else pops a screen.
    if (action.type === 'POP') back();
    else screen.dispatch(action);
  });
}

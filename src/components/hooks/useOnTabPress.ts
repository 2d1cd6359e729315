import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Runs the action when somebody comes from another tab by a press on the one that the screen is in. */
export function useOnTabPress(action: () => void) {
  const screen = useNavigation();
  const onPress = useEffectEvent(action);

  useEffect(() => {
    const tab = screen.getParent<BottomTabNavigationProp<ParamListBase> | undefined>();
    // When the press is heard, the tab is open already.
    let isElsewhere = false;
    const stops = [
      tab?.addListener('blur', () => {
        isElsewhere = true;
      }),
      tab?.addListener('focus', () => {
        isElsewhere = false;
      }),
      tab?.addListener('tabPress', () => isElsewhere && onPress()),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [screen]);
}

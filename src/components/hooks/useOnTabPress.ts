import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

type Tab = BottomTabNavigationProp<ParamListBase>;

/** Runs the action when somebody comes from another tab by a press on the one that the screen is in, or is itself. */
export function useOnTabPress(action: () => void) {
  const screen = useNavigation<Tab>();
  const onPress = useEffectEvent(action);

  useEffect(() => {
    const tab = screen.getState().type === 'tab' ? screen : screen.getParent<Tab | undefined>();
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

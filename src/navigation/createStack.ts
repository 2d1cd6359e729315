import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { Params, ScreenProps } from './routes';

/** The screen of each route, in the order of their registration; the first one opens first. */
export type Screens<Routes extends Params> = {
  [Name in keyof Routes]: ComponentType<ScreenProps<Routes[Name]>> | ComponentType;
};

/** A stack whose screens draw their own headers. */
export function createStack<Routes extends Params>(
  screens: Screens<Routes>,
  presentation: 'modal' | 'card' = 'modal',
): ComponentType {
  return createNativeStackNavigator<Routes>({
    screenOptions: { headerShown: false, presentation },
    screens,
  }).getComponent();
}

import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { Platform } from 'react-native';
import { aloneOnScreen } from './aloneOnScreen';
import type { Params, ScreenProps } from './routes';

/** The screen of each route, in the order of their registration; the first one opens first. */
export type Screens<Routes extends Params> = {
  [Name in keyof Routes]: ComponentType<ScreenProps<Routes[Name]>> | ComponentType;
};

/**
 * What looks like a modal is none on iPhones: they show one at a time, above the tabs as well, and keep it there when the
 * application opens another tab.
 */
const modal: NativeStackNavigationOptions =
  Platform.OS === 'ios' ? { animation: 'slide_from_bottom' } : { presentation: 'modal' };

const looks = { modal, card: {} };

/** A stack whose screens draw their own headers. */
export function createStack<Routes extends Params>(
  screens: Screens<Routes>,
  look: keyof typeof looks = 'modal',
): ComponentType {
  const screenOptions: NativeStackNavigationOptions = { headerShown: false, ...looks[look] };
  return createNativeStackNavigator<Routes>({
    screenOptions,
    screenLayout: aloneOnScreen,
    screens,
  }).getComponent();
}

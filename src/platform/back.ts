import { BackHandler } from 'react-native';

/** Hears the device's Back before the screens do; the listener answers true where nothing else shall come of it. */
export function onBack(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

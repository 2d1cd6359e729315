import { BackHandler } from 'react-native';

/** From here on the device's Back does this instead of leading out of the screen, until it is stopped. */
export function onBack(back: () => unknown) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    back();
    return true;
  });
  return () => subscription.remove();
}

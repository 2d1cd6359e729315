import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import { tellLaunched } from './phone/launched';

/** Keeps the picture that the device shows while the application loads. Call before the first drawing, which ends it. */
export function keepLaunchScreen() {
  preventAutoHideAsync().catch((error) => console.log('The launch screen can not be kept', error));
}

/** Takes that picture away. */
export function hideLaunchScreen() {
  hide();
  tellLaunched();
}

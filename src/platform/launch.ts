import { hide, preventAutoHideAsync } from 'expo-splash-screen';

preventAutoHideAsync().catch((error) => console.log('The launch screen can not be kept', error));

/** Takes the picture away that the device shows while the application loads. */
export const hideLaunchScreen = () => hide();

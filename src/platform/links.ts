import { Linking } from 'react-native';

/** Opens an address in the program that fits it; fails when that can't be done. */
export const openLink = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** Whether some program can open the address, as far as the device tells. */
export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Opens this application's page in the device's settings; fails where there is none. */
export const openApplicationSettings = (): Promise<void> => Linking.openSettings();

/** What the address held when the page was loaded; a phone has none. */
export const takeOpenedPage = () => '';

/** The path of the page that holds the application; a phone has none. */
export const pagePath = () => '/';

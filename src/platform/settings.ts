import Constants from 'expo-constants';
import { localServiceOf, readSettings } from './readSettings';

export const settings = readSettings(
  Constants.expoConfig?.extra,
  localServiceOf(Constants.expoConfig?.hostUri),
);

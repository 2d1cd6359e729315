import Constants from 'expo-constants';
import { localServiceOf, readSettings } from './readSettings';

const host = __DEV__ ? localServiceOf(location.host) : location.origin;

export const settings = readSettings(Constants.expoConfig?.extra, host);

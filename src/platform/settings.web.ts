import Constants from 'expo-constants';
import { readSettings } from './readSettings';

export const settings = readSettings(Constants.expoConfig?.extra, location.origin);

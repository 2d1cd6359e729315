import { Alert } from 'react-native';
import type { AlertButton } from './types';

// The queue stays empty here: the system draws its alerts itself.
export { currentAlert, dismissAlert, subscribeToAlerts } from './alertQueue';
export type { AlertButton } from './types';

/** Shows a message above everything. It answers at once; whoever needs the user's answer gives the buttons. */
export function showAlert(title: string, text = '', buttons?: AlertButton[]) {
  Alert.alert(title, text, buttons);
}

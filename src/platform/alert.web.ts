import { queueAlert } from './alertQueue';
import type { AlertButton } from './types';

export { currentAlert, dismissAlert, subscribeToAlerts } from './alertQueue';
export type { AlertButton } from './types';

/** Shows a message above everything. It answers at once; whoever needs the user's answer gives the buttons. */
export function showAlert(title: string, text = '', buttons: AlertButton[] = []) {
  queueAlert(title, text, buttons);
}

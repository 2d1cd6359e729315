import type { AlertButton, WaitingAlert } from './types';

export type { AlertButton } from './types';

const waiting: WaitingAlert[] = [];
const listeners = new Set<() => void>();
let lastId = 0;

const tellListeners = () => {
  for (const listener of listeners) listener();
};

/** Whether an alert that is still to be read says the same: several requests can fail for one reason, which is read once. */
const isToldAlready = (words: string) => waiting.some(({ title, text }) => [title, text].includes(words));

/**
 * Shows a message above everything, after those that are still to be read. It answers at once; whoever needs the user's
 * answer gives the buttons.
 */
export function showAlert(title: string, text = '', buttons: AlertButton[] = []) {
  if (buttons.length === 0 && isToldAlready(text || title)) return;
  lastId += 1;
  waiting.push({ id: lastId, title, text, buttons });
  tellListeners();
}

/** The listener is called whenever `currentAlert()` may have changed; the result ends the subscription. */
export function subscribeToAlerts(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** The alert to draw now, the same record until it is dismissed; null when none waits. */
export const currentAlert = (): WaitingAlert | null => waiting[0] ?? null;

/** Takes the current alert away, so that the next one shows. Pressing a button is the host's own step. */
export function dismissAlert() {
  if (waiting.shift()) tellListeners();
}

/** Whether somebody still has an alert to read. */
export const isAlertOpen = () => currentAlert() !== null;

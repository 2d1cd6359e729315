import type { AlertButton, KioskVisitor, WaitingAlert } from './types';

export type { AlertButton } from './types';

let waiting: WaitingAlert[] = [];
/** Only whoever reads it can take it away. */
let drawnBySystem: WaitingAlert | undefined;
const listeners = new Set<() => void>();
let lastId = 0;

const tellListeners = () => {
  for (const listener of listeners) listener();
};

/** Whether an alert that is still to be read says the same: several requests can fail for one reason, which is read once. */
const isToldAlready = (words: string, whose?: KioskVisitor) =>
  waiting.some(
    (alert) =>
      [alert.title, alert.text].includes(words) &&
      alert.whose?.name === whose?.name &&
      alert.whose?.face?.data === whose?.face?.data,
  );

/**
 * Shows a message above everything, after those that are still to be read. It answers at once; whoever needs the user's
 * answer gives the buttons. On a kiosk `whose` says whom it is about.
 */
export function showAlert(title: string, text = '', buttons: AlertButton[] = [], whose?: KioskVisitor) {
  if (buttons.length === 0 && isToldAlready(text || title, whose)) return;
  lastId += 1;
  waiting.push({ id: lastId, title, text, buttons, whose });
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

/** The system draws it from now on. */
export function leaveToSystem(alert: WaitingAlert) {
  drawnBySystem = alert;
}

/** Whoever was to be asked has logged out: nobody else may read the questions, or answer them. */
export function takeBackQuestions() {
  waiting = waiting.filter((alert) => alert.buttons.length === 0 || alert === drawnBySystem);
  tellListeners();
}

/** Whether somebody still has an alert to read. */
export const isAlertOpen = () => currentAlert() !== null;

import type { AlertButton, WaitingAlert } from './types';

const waiting: WaitingAlert[] = [];
const listeners = new Set<() => void>();
let lastId = 0;

const tellListeners = () => {
  for (const listener of listeners) listener();
};

export function queueAlert(title: string, text: string, buttons: AlertButton[]) {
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

import { showAlert } from './alert';

/** Shows a line for a few seconds; iPhones, which have no such thing, show an alert. */
export const showToast = (text: string) => showAlert(text);

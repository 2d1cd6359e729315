import { ToastAndroid } from 'react-native';

/** Shows a line for a few seconds. */
export const showToast = (text: string) => ToastAndroid.show(text, ToastAndroid.LONG);

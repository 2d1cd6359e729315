/** For `scripts/phones/android/ServiceConnection.java`, which takes it off again. */
export const sentOnce = { 'x-send-once': '1' };

/** For `scripts/phones/ServiceConnection.java`, which takes it off again. */
export const sentOnce = { 'x-send-once': '1' };

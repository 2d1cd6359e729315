/**
 * Calls the listener when the connection is back; the result ends that. Phones tell nothing: to switch the connection on
 * people leave the application, and coming back is told as such.
 */
export const onReconnect = (_listener: () => void) => () => {};

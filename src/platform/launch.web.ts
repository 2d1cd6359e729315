/** Keeps the picture that the device shows while the application loads. A browser shows none. */
export function keepLaunchScreen() {}

/** Takes that picture away. */
export function hideLaunchScreen() {}

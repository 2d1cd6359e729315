/** Takes the picture away that the device shows while the application loads. A browser shows none. */
export function hideLaunchScreen() {}

/** No camera is allowed to the application. Only the settings change that. */
export class CameraBlocked extends Error {}

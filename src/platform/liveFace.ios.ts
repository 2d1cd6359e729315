export { captureFace } from './face';
/** Records the face in front of the phone. */
export { captureInDialog as captureLiveFace } from './phone/faceDialog';

/** Only iPhones record a video; everywhere else a photo serves. */
export { captureFace, captureFace as captureLiveFace } from './face';

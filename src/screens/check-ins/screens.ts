export { OpenCheckInsScreen } from './open/OpenCheckInsScreen';
export { CheckInsScreen } from './timeline/CheckInsScreen';
export { CheckInPrompts } from './visits/CheckInPrompts';

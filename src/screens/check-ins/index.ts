export { OpenCheckInsScreen } from './open/OpenCheckInsScreen';
export { CheckInOutCard } from './timeline/CheckInOutCard';
export { CheckInsScreen } from './timeline/CheckInsScreen';
export { CheckInPrompts } from './visits/CheckInPrompts';

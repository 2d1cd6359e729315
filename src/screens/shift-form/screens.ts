export { ChangeShiftScreen } from './ChangeShiftScreen';

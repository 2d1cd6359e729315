export { AddBonusScreen } from './form/AddBonusScreen';
export { AdjustmentsScreen } from './list/AdjustmentsScreen';
